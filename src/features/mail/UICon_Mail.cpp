#include "features/mail/UICon_Mail.h"

#include "core/Friends.h"
#include "core/ServerTime.h"
#include "core/Wallet.h"
#include "engine/scene/Follow.h"
#include "features/friends/Relations.h"
#include "login/TimeStamps.h"
#include "ui/badges/Hooks.h"
#include "ui/badges/SocialBadges.h"

SCREEN(UICon_Mail, UICon_Mail, Small, UIMiddle, 0)

namespace {
constexpr uint32_t hour = 3600, day = 24 * hour;

// What is left of a letter's time, in its two largest units.
std::string remaining(uint32_t left) {
  const char* const text = left >= day    ? "UI.Mail.Limit.Day"
                           : left >= hour ? "UI.Mail.Limit.Hour"
                                          : "UI.Mail.Limit.Min";
  const std::string minutes = fmt::format("{} ", left / 60 % 60);
  return tr(text, {{"#D", fmt::format("{} ", left / day)},
                   {"#H", fmt::format("{:02} ", left / hour % 24)},
                   {"#Min", minutes},
                   {"#m", minutes},
                   {"#S", fmt::format("{:02} ", left % 60)}});
}

// Those whose time isn't over; the others go.
template <class Letters>
std::vector<uint32_t> present(Letters& letters) {
  const uint32_t now = GameMain::GetTImestampNowRealTime();
  letters.eraseIf([now](uint32_t, const auto& letter) { return letter.m_dwLimitTime <= now; });
  return letters.keys();
}
std::function<void()> expires(ListItem& row) {
  return [screen = Ref<UICon_Mail>(above<UICon_Mail>(row))] { screen->refresh(); };
}
}  // namespace

void badges::updateMailPage(int page) {
  (page == 2 ? mail::mailCame : mail::notesCame) = false;  // there is more than that
  if (auto* screen = shown<UICon_Mail>()) screen->UpdateUI(page);
}

// --- rows

void ListItem_Mail::show(const MailData& mail) {
  DataKey = mail.m_MailUnique;
  Text_Title = mail.m_wszSendName;
  Text_Content = mail.m_wszComment;
  Badge.show();
  countdown(Text_Time, mail.m_dwLimitTime, expires(*this), [this](uint32_t left) {
    Text_Time.textColor(left >= day ? colors::white : Color{1, 0, 0, 1});
    return remaining(left);
  });
  for (size_t i = 0; i < ItemIcon.size(); ++i) {
    ItemIcon_New& icon = ItemIcon[i];
    icon.hide();
    if (i >= mail.gifts.size()) continue;
    const MailData::Gift& gift = mail.gifts[i];
    const auto type = enum_CoinType(gift.type);
    if (type == enum_CoinType::REAL_MONEY || type == enum_CoinType::MapaePart) continue;
    if (gift.item)
      icon.SetItemIcon(*gift.item);
    else if (type == enum_CoinType::Item)
      UIManager::SetCoinItemIcon(icon.object(), type, int(gift.value), gift.bound, gift.count);
    else
      UIManager::SetCoinItemIcon(icon.object(), type, 0, false, gift.value);
  }
}
void ListItem_Mail::MailGain() { NetworkMain::GetMail(uint32_t(DataKey)); }

void ListItem_Note::show(const NoteData& note) {
  DataKey = note.m_NoteUnique;
  usable(Button_Read, !note.read);
  Badge.shown(!note.read);
  Text_Title = note.m_wszTitle;
  Text_Content = note.m_wszComment;
  Text_Sender = tr("UI.Mail.Sender", {{"$", note.m_wszSendName}});
  countdown(Text_Time, note.m_dwLimitTime, expires(*this), remaining);
}
void ListItem_Note::NoteRead() { NetworkMain::NoteRead(uint32_t(DataKey)); }

// --- the lists

void UICon_Mail::onBuilt() {
  InfinitScroll_Mail.fill([this](ListItem_Mail& row, int i) { row.show(mail::dicMail.at(mails_[size_t(i)])); });
  InfinitScroll_Note.fill([this](ListItem_Note& row, int i) { row.show(mail::dicNote.at(notes_[size_t(i)])); });
  Button_Guides.onClick([this] { OpenGuide("guides", 17); });
  follow(*this, GameMain::purseChanged, [this] { showNotePrice(); });
}
void UICon_Mail::Close() {
  UICon::Close();
  mail::BadgeUpdate();  // some may have run out
}
void UICon_Mail::OnBadges() {
  Badge_Tab[Mail].shown(BadgeManager_New::_b_MailBadgeCheck_Mail);
  Badge_Tab[Note].shown(BadgeManager_New::_b_MailBadgeCheck_Note);
}
void UICon_Mail::refresh() {
  showMail();
  showNotes();
}
void UICon_Mail::UpdateUI(int type) {
  if (type == 2 && MailContainer.shown()) NetworkMain::GetMailList(true);
  if (type == 1 && NoteContainer.shown()) NetworkMain::GetNoteList(true);
}

void UICon_Mail::MainTab(int tab, const std::string& receiver) {
  if (!tabs_.pick(tab)) return;
  NoteReadContainer.hide();
  OnBadges();
  refresh();
  if (tab == Mail) NetworkMain::GetMailList(!mail::mailCame);
  if (tab == Note) NetworkMain::GetNoteList(!mail::notesCame);
  if (tab == NoteWriting) NoteWritingOpen(receiver);
}

// Once all of a page are taken or out of time, the next one comes.
void UICon_Mail::showMail() {
  mails_ = present(mail::dicMail);
  const bool goesOn = mails_.empty() && mail::moreMail;
  if (goesOn) NetworkMain::GetMailList(true);
  InfinitScroll_Mail.keep(mails_.size());
  usable(Button_Type1_AllGain, !mails_.empty());
  _Obj_NoneMail.shown(mails_.empty() && mail::mailCame && !goesOn);
}
void UICon_Mail::showNotes() {
  notes_ = present(mail::dicNote);
  const bool goesOn = notes_.empty() && mail::moreNotes;
  if (goesOn) NetworkMain::GetNoteList(true);
  InfinitScroll_Note.keep(notes_.size());
  usable(Button_Type1_AllDel, !notes_.empty());
  usable(Button_Type1_AllRead, !notes_.empty());
  _Obj_NoneNote.shown(notes_.empty() && mail::notesCame && !goesOn);
}

// --- notes

void UICon_Mail::ClickAllNoteRead() {
  std::vector<uint32_t> unread;
  for (uint32_t unique : notes_)
    if (!mail::dicNote.at(unique).read && unread.size() < mail::onePage) unread.push_back(unique);
  unread.empty() ? toast(tr("UI.MAIL.ERROR.MSG.2")) : NetworkMain::AllNoteRead(unread);
}
void UICon_Mail::ClickAllNoteDel() {
  if (notes_.empty()) return;
  NetworkMain::AllNoteDel({notes_.begin(), notes_.begin() + int(std::min(notes_.size(), mail::onePage))});
}

void UICon_Mail::NoteReadResult(uint32_t unique, const std::string& text) {
  const NoteData* const note = mail::dicNote.find(unique);
  if (!note) return ClickTab(Note);
  constexpr uint32_t lasts = 30 * day;
  reading_ = unique;
  NoteContainer.hide();
  NoteReadContainer.show();
  for (size_t i = 0; i < Image_FromType.size(); ++i) Image_FromType[i].shown(int(i) == note->m_byType);
  Text_From = note->m_wszSendName;
  Text_Title = note->m_wszTitle;
  Input_OnlyRead = text;
  Text_SendTime = tr("UI.MAIL.SEND.Time") + dateText(tr("SYSTEM.TIME.Year.Month.Day.Hour.Minute"),
                                                     GameMain::GetDateTime_ByLocal(note->m_dwLimitTime - lasts));
  showBlock();
  readFromTop(NoteReadContainer);  // the list of notes stays where he left it
}
void UICon_Mail::showBlock() { usable(Button_Type1_Block, !GameMain::dic_BlockUser_New.contains(Text_From.text())); }
void UICon_Mail::ClickBack() {
  NoteReadContainer.hide();
  NoteContainer.show();
  showNotes();
}
void UICon_Mail::ClickReply() { MainTab(NoteWriting, Text_From.text()); }
void UICon_Mail::ClickBlock() { NetworkMain::UserBlock(Text_From.text(), NetworkMain::Block::On); }
