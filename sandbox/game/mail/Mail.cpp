// Mail with gifts, and notes between players.
#include "sandbox/game/mail/Mail.h"

#include "engine/base/Lists.h"
#include "net/packets/Player.h"
#include "net/packets/Session.h"
#include "net/packets/Social.h"
#include "sandbox/game/Goods.h"
#include "sandbox/game/friends/Friends.h"
#include "sandbox/game/guild/Guild.h"

namespace sandbox {
namespace {
enum Gift { Coins = 0, Diamonds = 1, Goods = 5 };
constexpr int noPlace = 287, expired = 286, noReader = 170;
enum News { MailWaits = 2, NoteWaits = 4 };

struct Letters {
  std::vector<Mail> mail;
  std::vector<NoteList> notes;
  bool greeted = false;
};
Letters& lettersOf(Character& who) { return who.own.of<Letters>(); }

void greet(World& world, Character& who) {
  constexpr double aWeek = 7 * 24 * 3600, aMonth = 30 * 24 * 3600;
  Letters& its = lettersOf(who);
  if (std::exchange(its.greeted, true)) return;
  its.mail.push_back({.m_MailUnique = world.nextUnique(),
                      .m_wszSendName = "주모",
                      .m_wszComment = "먼 길 오느라 고생했네.",
                      .m_dwLimitTime = world.time.stamp(aWeek),
                      .m_byType = {{Coins, Goods}},
                      .m_dwVar1 = {{200, 301}},
                      .m_dwVar2 = {{0, 10}}});
  its.mail.push_back({.m_MailUnique = world.nextUnique(),
                      .m_wszSendName = "갑순이",
                      .m_wszComment = "같이 다녀요!",
                      .m_dwLimitTime = world.time.stamp(aWeek),
                      .m_byType = {{Goods}},
                      .m_dwVar1 = {{801}},
                      .m_dwVar2 = {{3}}});
  its.mail.push_back({.m_MailUnique = world.nextUnique(),
                      .m_wszSendName = "대장장이",
                      .m_wszComment = "쇳값에 보태 쓰게. 언제든 들르고.",
                      .m_dwLimitTime = world.time.stamp(aWeek),
                      .m_byType = {{Coins}},
                      .m_dwVar1 = {{200'000}}});
  its.mail.push_back({.m_MailUnique = world.nextUnique(),
                      .m_wszSendName = "장터",
                      .m_wszComment = "오늘 안에 받아 가시오.",
                      .m_dwLimitTime = world.time.stamp(600),
                      .m_byType = {{Coins}},
                      .m_dwVar1 = {{50}}});
  its.notes.push_back({.m_NoteUnique = world.nextUnique(),
                       .m_wszSendName = "갑순이",
                       .m_wszTitle = "처음 뵙겠습니다",
                       .m_dwLimitTime = world.time.stamp(aMonth),
                       .m_wszComment = "한양 광장에 있어요. 북한산에 갈 때 불러 주세요."});
  its.notes.push_back(
      {.m_NoteUnique = world.nextUnique(),
       .m_wszSendName = "소식",
       .m_wszTitle = "환영 쿠폰",
       .m_dwLimitTime = world.time.stamp(aMonth),
       .m_wszComment = "설정의 계정에서 쿠폰 번호를 넣으면 선물이 우편으로 갑니다.\nTIGE-RDRU-MMOO-NSKY"});
}

// The letter's gifts, or why he can't take them.
int take(Player& player, const Mail& letter) {
  Character& me = player.me();
  if (letter.m_dwLimitTime < player.world->time.stamp()) return expired;
  std::vector<Pile> gifts;
  for (size_t i = 0; i < letter.m_byType.size(); ++i)
    if (letter.m_byType[i] == Goods && letter.m_dwVar1[i])
      gifts.push_back({int(letter.m_dwVar1[i]), int(letter.m_dwVar2[i]), letter._ui32Identify4[i] != 0});
  if (!give(player, gifts)) return noPlace;
  for (size_t i = 0; i < letter.m_byType.size(); ++i) {
    const int64_t what = letter.m_dwVar1[i];
    if (!what) continue;
    if (letter.m_byType[i] == Coins) earn(player, what);
    if (letter.m_byType[i] == Diamonds) player.send(SP_Ruby{.iRuby = me.rubies += int(what)});
  }
  return Fine;
}

void dropExpired(Player& player) {
  const auto isOver = [now = player.world->time.stamp()](const auto& letter) { return letter.m_dwLimitTime <= now; };
  std::erase_if(lettersOf(player.me()).mail, isOver);
  std::erase_if(lettersOf(player.me()).notes, isOver);
}
const OnRequest takeMail(+[](Player& player, const CP_Mail& asked) {
  constexpr int one = 1;
  std::vector<Mail>& mail = lettersOf(player.me()).mail;
  if (asked.m_iType != one) dropExpired(player);
  int result = asked.m_iType == one ? expired : Fine;
  std::set<uint32_t> taken;
  for (const Mail& letter : mail) {
    if (asked.m_iType == one && letter.m_MailUnique != asked.m_NoteUnique) continue;
    result = take(player, letter);
    if (result) break;
    taken.insert(letter.m_MailUnique);
  }
  std::erase_if(mail, [&](const Mail& letter) { return taken.count(letter.m_MailUnique) != 0; });
  player.send(SP_Mail{.m_iType = asked.m_iType, .m_iResult = result});
});
const OnRequest mail(+[](Player& player, const CP_Mail_List&) {
  SP_Mail_List all;
  dropExpired(player);
  const std::vector<Mail>& mine = lettersOf(player.me()).mail;
  std::copy_n(mine.begin(), std::min(mine.size(), all.m_MailList.size()), all.m_MailList.begin());
  for (Mail& letter : all.m_MailList)
    for (size_t i = 0; i < letter.m_byType.size(); ++i)
      if (const ItemKind* const its = letter.m_byType[i] == Goods ? itemKind(int(letter.m_dwVar1[i])) : nullptr)
        if (its->use == 0) letter.m_dwVar2[i] = 0;  // of equipment this says how far it is reinforced
  player.send(all);
});

// --- notes

const OnRequest notes(+[](Player& player, const CP_Note_List&) {
  SP_Note_List all;
  dropExpired(player);
  const std::vector<NoteList>& mine = lettersOf(player.me()).notes;
  std::copy_n(mine.begin(), std::min(mine.size(), all.m_NoteList.size()), all.m_NoteList.begin());
  player.send(all);
});
enum To { OnePlayer, OwnGuild, OtherGuild };
int send(Player& player, const CP_Note_Send& asked) {
  World& world = *player.world;
  const Guild* const own = guildOf(player);
  if (asked.m_iType != OnePlayer && !own) return noGuild;
  if (asked.m_iType == OtherGuild && own->members.at(player.character).rank == 0) return noRight;
  std::vector<Number> readers;
  if (const Character* const who = world.named(asked.m_wszName); who && asked.m_iType == OnePlayer)
    readers.push_back(who->unique);
  for (const Guild* const its : guilds(world))
    if (asked.m_iType == OwnGuild ? its == own : asked.m_iType == OtherGuild && its->name == asked.m_wszName)
      for (const auto& [unique, member] : its->members)
        if (unique != player.character) readers.push_back(unique);
  if (readers.empty()) return asked.m_iType == OnePlayer ? int(NobodyThere) : noReader;
  if (!pay(player, 0, asked.m_iType == OnePlayer ? 2000 : asked.m_iType == OwnGuild ? 20'000 : 10'000)) return NoMoney;
  for (const Number unique : readers) {
    Character* const who = world.character(unique);  // none: he only stands in a guild's list
    if (!who || hasBlocked(*who, player.me())) continue;
    std::vector<NoteList>& notes = lettersOf(*who).notes;
    if (notes.size() == SP_Note_List{}.m_NoteList.size()) notes.erase(notes.begin());  // no list names more
    notes.push_back({.m_NoteUnique = world.nextUnique(),
                     .m_wszSendName = player.me().name,
                     .m_wszTitle = asked.m_wszTitle,
                     .m_dwLimitTime = world.time.stamp(30 * 24 * 3600),
                     .m_wszComment = asked.m_wszComment,
                     .m_byType = uint8_t(asked.m_iType)});
    if (Player* const reader = world.playerOf(unique)) reader->send(SP_New_Sync{.iType = NoteWaits});
  }
  return Fine;
}
const OnRequest write(+[](Player& player, const CP_Note_Send& asked) {
  player.send(SP_Note_Send{.m_iResult = send(player, asked)});
});
const OnRequest read(+[](Player& player, const CP_Note_Read& asked) {
  for (NoteList& note : lettersOf(player.me()).notes) {
    if (note.m_NoteUnique != asked.m_NoteUnique) continue;
    note.m_byRead = 1;
    return player.send(SP_Note_Read{.m_NoteUnique = note.m_NoteUnique, .m_wszComment = note.m_wszComment});
  }
  player.send(SP_Note_Read{.m_iResult = expired, .m_NoteUnique = asked.m_NoteUnique});
});
void readAll(Player& player) {
  for (NoteList& note : lettersOf(player.me()).notes) note.m_byRead = 1;
  player.send(SP_Note_Read{.m_iResult = 1});
}
const OnRequest readMany(+[](Player& player, const CP_NOTE_READ_ALOT&) { readAll(player); });

void tear(Player& player, std::span<const uint32_t> uniques, bool many) {
  std::erase_if(lettersOf(player.me()).notes, [&](const NoteList& note) { return holds(uniques, note.m_NoteUnique); });
  player.send(SP_NoteDel{.byType = many});
}
const OnRequest tearOne(+[](Player& player, const CP_NoteDel& asked) {
  tear(player, {&asked.m_NoteUnique, 1}, false);
});
const OnRequest tearMany(+[](Player& player, const CP_NoteDel_Many& asked) {
  tear(player, {asked.m_NoteUnique.data(), asked.m_NoteUnique.size()}, true);
});

const OnEntry waits(+[](Player& player) {
  greet(*player.world, player.me());
  dropExpired(player);
  const Letters& its = lettersOf(player.me());
  if (!its.mail.empty()) player.send(SP_New_Sync{.iType = MailWaits});
  if (std::any_of(its.notes.begin(), its.notes.end(), [](const NoteList& note) { return !note.m_byRead; }))
    player.send(SP_New_Sync{.iType = NoteWaits});
});
}  // namespace

size_t waitingMail(Player& player) {
  greet(*player.world, player.me());
  dropExpired(player);
  return lettersOf(player.me()).mail.size();
}
void sendGifts(World& world, Character& to, const char* from, const char* words, const std::vector<Pile>& gifts) {
  constexpr double aWeek = 7 * 24 * 3600;
  Mail letter{.m_MailUnique = world.nextUnique(),
              .m_wszSendName = from,
              .m_wszComment = words,
              .m_dwLimitTime = world.time.stamp(aWeek)};
  for (size_t i = 0; i < gifts.size() && i < letter.m_byType.size(); ++i) {
    letter.m_byType[i] = Goods;
    letter.m_dwVar1[i] = gifts[i].item;
    letter.m_dwVar2[i] = uint32_t(gifts[i].count);
    letter._ui32Identify4[i] = gifts[i].bound;
  }
  lettersOf(to).mail.push_back(letter);
  if (Player* const player = world.playerOf(to.unique)) player->send(SP_New_Sync{.iType = MailWaits});
}
void sendGift(World& world, Character& to, const char* from, const char* words, int item, int count, bool bound) {
  sendGifts(world, to, from, words, {{item, count, bound}});
}
void giveOrSend(Player& player, int item, int count, bool bound) {
  if (!give(player, item, count, bound))
    sendGift(*player.world, player.me(), "소식", "가방이 가득 차 우편으로 보냅니다.", item, count, bound);
}
}  // namespace sandbox
