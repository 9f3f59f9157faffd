#include "core/ServerTime.h"
#include "core/Wallet.h"
#include "engine/ui/ScrollView.h"
#include "features/mail/UICon_Mail.h"
#include "net/packets/Session.h"
#include "support/Field.h"
#include "ui/badges/SocialBadges.h"
#include "world/characters/PC.h"

namespace {
constexpr uint32_t hour = 3600, day = 24 * hour;

struct Letters : Field {
  static uint32_t in(uint32_t seconds) { return GameMain::GetTImestampNowRealTime() + seconds; }
  static ::Mail letter(uint32_t unique, uint32_t limit = in(2 * day)) {
    return {.m_MailUnique = unique,
            .m_wszSendName = "주모",
            .m_wszComment = "고생했네",
            .m_dwLimitTime = limit,
            .m_byType = {{0, 5}},
            .m_dwVar1 = {{200, 301}},
            .m_dwVar2 = {{0, 10}}};
  }
  static NoteList note(uint32_t unique, const char* from, bool read = false) {
    return {.m_NoteUnique = unique,
            .m_wszSendName = from,
            .m_wszTitle = "안부",
            .m_dwLimitTime = in(30 * day),
            .m_wszComment = "잘 <b>지내시오?",
            .m_byRead = read};
  }
  void mail(std::vector<::Mail> letters) {
    SP_Mail_List list;
    std::copy(letters.begin(), letters.end(), list.m_MailList.begin());
    receive(list);
  }
  void notes(std::vector<NoteList> all) {
    SP_Note_List list;
    std::copy(all.begin(), all.end(), list.m_NoteList.begin());
    receive(list);
  }
  static bool marked(bool note) {
    return note ? BadgeManager_New::_b_MailBadgeCheck_Note : BadgeManager_New::_b_MailBadgeCheck_Mail;
  }
};

TEST_F(Letters, MailIsTakenOnceAndStaysWhenTheBagIsFull) {
  open<UICon_Mail>();
  EXPECT_EQ(sentCount<CP_Mail_List>(), 1);
  mail({letter(1), letter(1), letter(2), letter(3)});
  EXPECT_EQ(mail::dicMail.size(), 3u);
  EXPECT_TRUE(marked(false));
  click("MailGain", row(1));
  EXPECT_EQ(sent<CP_Mail>().m_NoteUnique, 2u);
  EXPECT_TRUE(PlayerControl::IsUILocked());
  receive(SP_Mail{.m_iType = 1, .m_iResult = 287});
  EXPECT_EQ(mail::dicMail.size(), 3u);
  click("MailGain", row(1));
  receive(SP_Mail{.m_iType = 1});
  EXPECT_FALSE(mail::dicMail.contains(2));
  click("MailGain", row(0));
  receive(SP_Mail{.m_iType = 1, .m_iResult = 286});  // its time is over
  EXPECT_EQ(mail::dicMail.keys(), std::vector<uint32_t>{3});
  tap("Button_Type1_AllGain");
  receive(SP_Mail{.m_iType = 2});
  EXPECT_TRUE(mail::dicMail.empty());
  EXPECT_TRUE(shows("_Obj_NoneMail"));
  EXPECT_FALSE(marked(false));
  back();
  receive(SP_New_Sync{.iType = 2});
  forgetSent();
  open<UICon_Mail>();
  EXPECT_FALSE(shows("_Obj_NoneMail")) << "one has come since";
  advance(4);
  EXPECT_EQ(sentCount<CP_Mail_List>(), 1) << "as soon as he may ask again";
  mail({});
  EXPECT_TRUE(shows("_Obj_NoneMail"));
}

TEST_F(Letters, MoreThanAPageComesAfterTheFirstIsTakenOrOutOfTime) {
  open<UICon_Mail>();
  const auto page = [](uint32_t limit) {
    std::vector<::Mail> all;
    for (uint32_t i = 1; i <= 50; ++i) all.push_back(letter(i, limit));
    return all;
  };
  mail(page(in(day)));
  click("ClickAllMailGain");
  receive(SP_Mail{.m_iType = 2});
  EXPECT_EQ(sentCount<CP_Mail_List>(), 1);  // it was only just asked for
  advance(4);
  EXPECT_EQ(sentCount<CP_Mail_List>(), 2);
  mail(page(in(5)));
  click("ClickTab", 0);
  advance(4);
  EXPECT_EQ(sentCount<CP_Mail_List>(), 2) << "it is fresh";
  advance(2);
  EXPECT_EQ(sentCount<CP_Mail_List>(), 3);
  EXPECT_FALSE(shows("_Obj_NoneMail")) << "nobody knows yet";
  EXPECT_TRUE(marked(false));
  mail(page(in(0)));
  EXPECT_TRUE(shows("_Obj_NoneMail")) << "what has run out would only come again";
  EXPECT_FALSE(marked(false));
}

TEST_F(Letters, EachTellsHowLongItCanBeTaken) {
  open<UICon_Mail>();
  mail({letter(1, in(2 * day + 3 * hour)), letter(2, in(40 * 60 + 5)), letter(3, in(2))});
  EXPECT_EQ(text("Text_Time", row(0)), "2 일 03 시간");
  EXPECT_EQ(text("Text_Time", row(1)), "40 분 05 초");
  advance(3);
  EXPECT_EQ(mail::dicMail.size(), 2u);
  EXPECT_EQ(text("Text_Time", row(1)), "40 분 02 초");

  ::Mail rich = letter(9);
  rich.m_byType = {{0, 0, 5, 5}}, rich.m_dwVar1 = {{200, 200, 301, 301}};
  mail({rich});
  const auto place = [&](const char* part) { return row(0).object->descendant(part)->screenRect(); };
  EXPECT_LE(place("Text_Time").x + place("Text_Time").width, place("ItemIcon0").x) << "beside all of its gifts";
}

TEST_F(Letters, NotesAreReadAnsweredAndTornUp) {
  open<UICon_Mail>();
  click("ClickTab", 1);
  notes({note(1, "갑순이"), note(2, "돌쇠"), note(3, "연이", true)});
  EXPECT_TRUE(marked(true));
  tap("Button_Read", row(0));
  EXPECT_EQ(sent<CP_Note_Read>().m_NoteUnique, 1u);
  receive(SP_Note_Read{.m_NoteUnique = 1, .m_wszComment = "잘 <b>지내시오?"});
  EXPECT_TRUE(shows("NoteReadContainer"));
  EXPECT_TRUE(mail::dicNote.at(1).read);
  EXPECT_EQ(text("Text_From"), "갑순이");
  EXPECT_TRUE(control("Button_Type1_Block")->touchable);
  receive(SP_UserBlock{.m_iType = 1, .m_UserBlock = {.uCUnique = 5, .m_wszName = "갑순이"}});
  EXPECT_FALSE(control("Button_Type1_Block")->touchable);
  click("ClickBack");
  EXPECT_FALSE(shows("NoteReadContainer"));
  receive(SP_Note_Read{.m_NoteUnique = 1});
  click("ClickReply");
  EXPECT_EQ(text("InputContainer_Receiver"), "갑순이");
  click("ClickTab", 1);
  EXPECT_FALSE(control("Button_Read", row(0))->touchable) << "it is read";
  tap("Button_Type1_AllRead");
  EXPECT_EQ(sent<CP_NOTE_READ_ALOT>().m_NoteUnique[0], 2u);
  EXPECT_EQ(sent<CP_NOTE_READ_ALOT>().m_NoteUnique[1], 0u);
  receive(SP_Note_Read{.m_iResult = 1});
  EXPECT_FALSE(marked(true));
  forgetSent();
  click("ClickAllNoteRead");
  EXPECT_EQ(sentCount<CP_NOTE_READ_ALOT>(), 0);
  tap("Button_Type1_AllDel");
  receive(SP_NoteDel{.m_iResult = 5, .byType = 1});
  EXPECT_EQ(mail::dicNote.size(), 3u);
  receive(SP_Note_Read{.m_NoteUnique = 2});
  click("ClickDel");
  EXPECT_EQ(sent<CP_NoteDel>().m_NoteUnique, 2u);
  receive(SP_NoteDel{});
  EXPECT_EQ(mail::dicNote.keys(), (std::vector<uint32_t>{1, 3}));
  EXPECT_TRUE(shows("NoteContainer")) << "he sees the others again";
  tap("Button_Type1_AllDel");
  receive(SP_NoteDel{.byType = 1});
  EXPECT_TRUE(shows("_Obj_NoneNote"));
}

TEST_F(Letters, BehindANoteTheListStaysWhereItWas) {
  open<UICon_Mail>();
  click("ClickTab", 1);
  std::vector<NoteList> all;
  for (uint32_t i = 1; i <= 20; ++i) all.push_back(note(i, "갑순이"));
  notes(all);
  ScrollView& list = *control("InfinitScroll_Note")->object().get<ScrollView>();
  list.setOffset({0, 300});
  frames(2);
  receive(SP_Note_Read{.m_NoteUnique = 5});
  click("ClickBack");
  frames(2);
  EXPECT_EQ(list.offset().y, 300);
}

TEST_F(Letters, ANoteCostsAndIsCheckedBeforeItGoesOut) {
  GameMain::money = 2000;
  open<UICon_Mail>().MainTab(UICon_Mail::NoteWriting, "갑순이");
  receive(SP_Mail_List{});
  const auto write = [&](const char* name, const char* title, const char* content) {
    Client::write("InputContainer_Receiver", name);
    Client::write("InputContainer_Title", title);
    Client::write("InputContainer_Content", content);
    click("ClickSend");
    frames(4);
  };
  EXPECT_EQ(text("InputContainer_Receiver"), "갑순이");
  for (const auto& [name, title, content] : {std::tuple{"", "안부", "잘 있소?"},
                                             {"갑순이", "", "잘 있소?"},
                                             {"갑순이", "안부", ""},
                                             {"홍길동", "안부", "나"}}) {
    write(name, title, content);
    EXPECT_FALSE(shows("Button_Confirm")) << name << title << content;
  }
  click("ClickNoteReceiverType", 1);  // he is in no guild
  write("갑순이", "안부", "잘 있소?");
  tap("Button_Confirm");
  EXPECT_EQ(sent<CP_Note_Send>().m_iType, 0);
  EXPECT_EQ(sent<CP_Note_Send>().m_wszComment, "잘 있소?");
  receive(SP_Note_Send{.m_iResult = 5});
  EXPECT_EQ(text("InputContainer_Title"), "안부") << "he can try again";
  receive(SP_Note_Send{});
  EXPECT_EQ(text("InputContainer_Title"), "");

  MunpaInfo& guild = FieldObjectManage::myPC->munpaInfo;
  guild.MunpaUnique = 7;
  guild.MunpaName = "청룡문";
  click("ClickNoteReceiverType", 1);
  receive(SP_Note_Send{});
  EXPECT_EQ(text("InputContainer_Receiver"), "청룡문") << "for the next one";
  click("ClickNoteReceiverType", 0);

  frames(4);
  GameMain::money = 1999;
  write("갑순이", "안부", "잘 있소?");
  EXPECT_FALSE(shows("Button_Confirm"));
}

TEST_F(Letters, LookWell) {
  const char* folder = std::getenv("PICTURES");
  if (!folder) GTEST_SKIP() << "draws into $PICTURES";
  open<UICon_Mail>();
  mail({letter(1), letter(2, in(40 * 60 + 5)), letter(3, in(5 * hour))});
  advance(0.5);
  snapshot(std::string(folder) + "/mail.png");
  click("ClickTab", 1);
  notes({note(1, "갑순이"), note(2, "돌쇠"), note(3, "연이", true)});
  advance(0.5);
  snapshot(std::string(folder) + "/notes.png");
  click("NoteRead", row(0));
  receive(SP_Note_Read{.m_NoteUnique = 1, .m_wszComment = "한양 광장에 있어요. 북한산에 갈 때 불러 주세요."});
  advance(0.5);
  snapshot(std::string(folder) + "/note.png");
  click("ClickReply");
  advance(0.5);
  snapshot(std::string(folder) + "/write.png");
}
}  // namespace
