// Beasts that walk beside somebody, the bodies that he takes, and their traits.
#include "data/items/ItemEnums.h"
#include "net/packets/Beasts.h"
#include "net/packets/Transforms.h"
#include "sandbox/game/Goods.h"
#include "sandbox/game/Growth.h"
#include "sandbox/game/draws/Cards.h"
#include "sandbox/game/mail/Mail.h"

namespace sandbox {
namespace {
constexpr int beasts = 1, forms = 2;
constexpr double lasts = 30 * 60;  // seconds

struct Summoned {
  double beastUntil = 0, formUntil = 0;
  std::array<int, 9> quickSlots{};
  std::map<std::pair<int, int>, Array<uint32_t, 4>> traits;  // of a kind's piece: value above stat
  std::map<int, std::pair<int, Array<uint32_t, 4>>> former;  // of the kind's piece that got new ones last
  std::map<int, int> engravings;                             // rows of their table; a beast's number is below zero
  std::map<Card, std::set<int>> books;                       // entries that he has whole
};
Summoned& summonedOf(Player& player) { return player.me().own.of<Summoned>(); }

void add(std::map<int, int>& options, const SampleRow* row, int stats) {
  for (int i = 1; row && i <= stats; ++i)
    options[row->number(fmt::format("stat{}", i))] += row->number(fmt::format("value{}", i));
}

template <class Info>
void fill(Player& player, Info& info, int kind, int piece, int count) {
  info.iIndex = piece;
  info.iCount = count;
  const auto& traits = summonedOf(player).traits;
  const auto its = traits.find({kind, piece});
  for (size_t i = 0; its != traits.end() && i < its->second.size(); ++i) {
    info.iSinsungStat[i] = int(its->second[i] & 0xFFFF);
    info.iSinsungVar[i] = int(its->second[i] >> 16);
  }
}
template <class List>
void fillBeasts(Player& player, List& list) {
  size_t place = 0;
  for (const auto& [piece, count] : cardsOf(player).held[Card::Beast])
    if (count > 0 && place < list.size()) fill(player, list[place++], beasts, piece, count);
}

void tellTime(Player& player, int kind, int index, double until) {
  const double left = index ? until - player.world->time.now() : 0;
  player.send(SP_UI_TIME_SETTING{._i32Type = kind, ._i32Index = index, ._dwTime = uint32_t(left * 1000)});
}
// The others see neither while he hides it.
void showBeast(Player& player) {
  const Character::Companion& its = player.me().beast;
  const SP_SinSu_Appear_New none{.dwOwnerFieldunique = player.character},
      there{.dwOwnerFieldunique = player.character, .iRealIndex = its.piece, .iSkinIndex = its.piece ? its.looks : 0};
  player.send(there);
  player.tellOthers(looksOf(player.me()).GetValue_Bit(PC_Info_New::NoShowPet) ? none : there);
}
void showForm(Player& player) {
  const Character::Companion& its = player.me().form;
  const SP_SinSu_DisAppear own{.dwOwnerFieldunique = player.character, .iType = 2, .iOriginPcindex = player.me().model};
  if (!its.piece) return player.tellAll(own);
  const SP_SinSu_Appear other{
      .dwOwnerFieldunique = player.character, .iSinSuID = its.piece, .iType = 2, .i32AvatarSkinIndex = its.looks};
  player.send(other);
  const bool hidden = looksOf(player.me()).GetValue_Bit(PC_Info_New::NoShowTransform);
  hidden ? player.tellOthers(own) : player.tellOthers(other);
}

// 0: it goes. Each stays for half an hour.
void setBeast(Player& player, int beast) {
  Summoned& mine = summonedOf(player);
  const double until = mine.beastUntil = player.world->time.now() + lasts;
  player.me().beast.piece = beast;
  showBeast(player);
  tellTime(player, beasts + 1, beast, until);
  countCompanions(player, Card::Beast);
  if (beast == 0) return;
  player.me().beast.last = beast;
  player.after(lasts, [until](Player& owner) {
    if (summonedOf(owner).beastUntil == until) setBeast(owner, 0);
  });
}
void setForm(Player& player, int form) {
  constexpr int transformation = 1;
  Summoned& mine = summonedOf(player);
  const double until = mine.formUntil = player.world->time.now() + lasts;
  player.me().form.piece = form;
  showForm(player);
  tellTime(player, transformation, form, until);
  countCompanions(player, Card::Form);
  if (form == 0) return;
  player.me().form.last = form;
  player.after(lasts, [until](Player& owner) {
    if (summonedOf(owner).formUntil == until) setForm(owner, 0);
  });
}

void tellQuickSlots(Player& player, Refusal result) {
  SP_SinSu_QuickSlot answer{.iResult = result};
  std::ranges::copy(summonedOf(player).quickSlots, answer.iQuickSinsuList.begin());
  player.send(answer);
}

const OnEntry chosen(
    +[](Player& player) {  // whose time has ended while he was away
      const double now = player.world->time.now();
      if (summonedOf(player).beastUntil <= now) player.me().beast.piece = 0;
      if (summonedOf(player).formUntil <= now) player.me().form.piece = 0;
    },
    OnEntry::Chosen);

const OnEntry all(+[](Player& player) {
  const Character& me = player.me();
  SP_SinSu_List list{.i32SinsuSkinIndex = me.beast.looks, .i32AvatarSKinIndex = me.form.looks};
  fillBeasts(player, list.stSinsuList);
  size_t place = 0;
  for (const auto& [piece, count] : cardsOf(player).held[Card::Form])
    if (count > 0 && place < list.stTransformList.size())
      fill(player, list.stTransformList[place++], forms, piece, count);
  place = 0;
  for (const auto& [piece, engraving] : summonedOf(player).engravings)
    if (place < list.stTransformEngraveList.size())
      list.stTransformEngraveList[place++] = {int16_t(piece), int16_t(engraving)};
  player.send(list);
  tellQuickSlots(player, Fine);
  for (const Card kind : {Card::Beast, Card::Form}) countCompanions(player, kind);
  if (me.beast.piece) {
    player.send(SP_SINSUSELECT{._i32UseSinsuId = me.beast.piece});
    showBeast(player);
    tellTime(player, beasts + 1, me.beast.piece, summonedOf(player).beastUntil);
  }
  if (me.form.piece) {
    showForm(player);
    tellTime(player, 1, me.form.piece, summonedOf(player).formUntil);
  }
});

const OnRequest select(+[](Player& player, const CP_SINSUSELECT& asked) {
  constexpr int sendAway = 2, again = 100;
  const int beast = asked.i32Type == sendAway ? 0
                    : asked.i32Type == again  ? player.me().beast.last
                                              : asked.i32SinsuIndex;
  const bool can = beast == 0 || cardsOf(player).held[Card::Beast][beast] > 0;
  player.send(
      SP_SINSUSELECT{._i32Result = can ? Fine : NotYours, ._i32UseSinsuId = can ? beast : player.me().beast.piece});
  if (can) setBeast(player, beast);
});

// The older way to call a beast: it costs a charm.
void summonBeast(Player& player, int beast) {
  constexpr int charm = 4019;
  const bool sendsAway = beast == 0, can = sendsAway || cardsOf(player).held[Card::Beast][beast] > 0;
  const bool paid = sendsAway || (can && lose(player, charm, 1));
  player.send(SP_SinSu_Summon{.iResult = !can ? NotYours : !paid ? NotEnough : Fine, .iSelectSinSuID = beast});
  if (!paid) return;
  player.send(SP_SINSUSELECT{._i32UseSinsuId = beast});
  setBeast(player, beast);
}
const OnRequest summon(+[](Player& player, const CP_SinSu_Summon& asked) {
  constexpr int call = 1, sendAway = 2, become = 3, end = 4, again = 100;
  if (asked.iType == call || asked.iType == sendAway)
    return summonBeast(player, asked.iType == call ? asked.iSinsuIndex : 0);
  const int form = asked.iType == again ? player.me().form.last : asked.iSinsuIndex;
  const bool ends = asked.iType == end;
  constexpr int riding = 29;
  const bool can = (asked.iType == become || asked.iType == again) && cardsOf(player).held[Card::Form][form] > 0;
  const int refusal = ends ? Fine : !can ? NotNow : player.me().mounted ? riding : Fine;
  player.send(SP_SinSu_Summon{.iResult = refusal, .iType = ends ? end : become, .iSelectSinSuID = ends ? 0 : form});
  if (refusal == Fine) setForm(player, ends ? 0 : form);
});

const OnRequest looks(+[](Player& player, const CP_SKIN_EQUIP& asked) {
  const bool ofBeast = asked.i32Type == beasts;
  constexpr int ownBody = 1001;
  const bool can = asked.i32Index == 0 || (!ofBeast && asked.i32Index == ownBody) ||
                   cardsOf(player).held[ofBeast ? Card::Beast : Card::Form][asked.i32Index] > 0;
  Character::Companion& its = ofBeast ? player.me().beast : player.me().form;
  if (can) its.looks = asked.i32Index;
  player.send(SP_SKIN_EQUIP{.i32Result = can ? Fine : NotYours, .i32Type = asked.i32Type, .i32Index = its.looks});
  if (can && its.piece) ofBeast ? showBeast(player) : showForm(player);
});

const OnRequest quickSlot(+[](Player& player, const CP_SinSu_QuickSlot& asked) {
  constexpr int clear = 100;
  auto& slots = summonedOf(player).quickSlots;
  if (asked.iType == clear) slots.fill(0);
  const bool known = asked.iSlotIndex >= 1 && asked.iSlotIndex <= int(slots.size());
  if (asked.iType != clear && known) slots[size_t(asked.iSlotIndex - 1)] = asked.iSinsuIndex;
  tellQuickSlots(player, known || asked.iType == clear ? Fine : NotNow);
});

// Experience by grade, and now and then a stone for traits.
const OnRequest scrap(+[](Player& player, const CP_SINSUSCRAP& asked) {
  constexpr int traitStone = 509, copiesForOne = 5;
  auto& held = cardsOf(player).held[Card::Beast];
  SP_SINSUSCRAP answer{._i32Result = NotYours};
  int copies = 0;
  for (size_t i = 0; i < asked._i32ArrSinsu_Id.size(); ++i) {
    const int beast = asked._i32ArrSinsu_Id[i], count = asked._i32ArrSinsu_Count[i];
    if (beast == 0 || count < 1 || held[beast] <= count) continue;  // one stays
    held[beast] -= count;
    answer._i32Result = Fine;
    copies += count;
    const SampleRow* const back = row("SinSuPayBackInfo", gradeOf(Card::Beast, beast));
    answer._i32RewardPetExp += back ? count * back->number("exp") : 0;
  }
  if (copies >= copiesForOne) {
    giveOrSend(player, traitStone, copies / copiesForOne);
    answer._i32Arr_ItemIndex[0] = traitStone;
    answer._i32Arr_ItemCount[0] = copies / copiesForOne;
  }
  player.send(answer);
  SP_SINSULIST list;
  fillBeasts(player, list._ArrSinsuId);
  player.send(list);
});

// --- traits: what is locked stays, and comes first

int needed(const SampleRow& material, const CP_SinSung_Buyeo& asked) {
  return material.number(fmt::format("lock{}", std::min(std::popcount(uint32_t(asked.iLockBit)), 3)));
}
int refusal(Player& player, const SampleRow* material, const Item* item, const CP_SinSung_Buyeo& asked, Card kind) {
  if (!material || !item || cardsOf(player).held[kind][asked.iSinsuIndex] < 1) return NotYours;
  if (item->count < needed(*material, asked)) return NotEnough;
  return pay(player, material->number("costType") == 1 ? 2 : 0, material->number("cost")) ? Fine : NoMoney;
}
const OnRequest enchant(+[](Player& player, const CP_SinSung_Buyeo& asked) {
  const bool ofBeast = asked.iType == beasts;
  const int kind = ofBeast ? beasts : forms;
  const Item* const item = owned(player.me().bag, asked.u64ItemUnique);
  const SampleRow* const material = item ? row(ofBeast ? "SinSeongInfo" : "DoonGapJadeInfo", item->index) : nullptr;
  SP_SinSung_Buyeo answer{.iSinsuIndex = asked.iSinsuIndex,
                          .u64ItemUnique = asked.u64ItemUnique,
                          .iType = kind,
                          .iItemIndex = item ? item->index : 0};
  answer.iResult = refusal(player, material, item, asked, ofBeast ? Card::Beast : Card::Form);
  if (answer.iResult) return player.send(answer);
  lose(player, asked.u64ItemUnique, needed(*material, asked));
  auto& traits = summonedOf(player).traits[{kind, asked.iSinsuIndex}];
  summonedOf(player).former[kind] = {asked.iSinsuIndex, traits};
  size_t place = 0;
  for (size_t i = 0; i < traits.size(); ++i)
    if (asked.iLockBit >> i & 1) answer.dwSinsungInfo[place++] = traits[i];
  constexpr int stats = 20;  // of a material, all alike
  const auto there = [&](int stat) {
    return std::any_of(answer.dwSinsungInfo.begin(), answer.dwSinsungInfo.end(),
                       [&](uint32_t trait) { return int(trait & 0xFFFF) == stat; });
  };
  for (const size_t wanted = size_t(player.world->between(2, 4)); place < wanted;) {
    const int stat = material->number((ofBeast ? "stat_" : "option") + std::to_string(player.world->between(1, stats)));
    if (!there(stat)) answer.dwSinsungInfo[place++] = uint32_t(stat) | uint32_t(player.world->between(1, 30)) << 16;
  }
  traits = answer.dwSinsungInfo;
  player.send(answer);
  countCompanions(player, ofBeast ? Card::Beast : Card::Form);
});
// New traits are in force at once. Who gives them up has the former ones again.
const OnRequest apply(+[](Player& player, const CP_Apply_SinSung_Buyeo& asked) {
  constexpr int keep = 2, giveUp = 3;
  Summoned& mine = summonedOf(player);
  const auto last = mine.former.find(asked.iType);
  if (last == mine.former.end()) return player.send(SP_Apply_SinSung_Buyeo{.iConfirm = keep, .iType = asked.iType});
  const auto [piece, before] = last->second;
  mine.former.erase(last);
  auto& traits = mine.traits[{asked.iType, piece}];
  if (asked.iConfirm == giveUp) traits = before;
  player.send(SP_Apply_SinSung_Buyeo{
      .iConfirm = asked.iConfirm, .iSinsuIndex = piece, .dwSinsungInfo = traits, .iType = asked.iType});
  countCompanions(player, asked.iType == beasts ? Card::Beast : Card::Form);
});

// --- engravings: one row of the material's group, in place of the last

const OnRequest engrave(+[](Player& player, const CP_AVATAR_ENGRAVE& asked) {
  const int piece = asked._i32AvatarIndex;
  const Card card = piece < 0 ? Card::Beast : Card::Form;
  const Item* const item = owned(player.me().bag, asked._i32MaterialUnique);
  const ItemKind* const kind = item ? itemKind(item->index) : nullptr;
  SP_AVATAR_ENGRAVE answer{._i32Result = NotYours, ._i32AvatarIndex = piece};
  std::vector<int> rows;
  if (kind && kind->detail == int(ItemDetailType::Transform_EngraveMaterial))
    for (const SampleRow& one : rowsOf("TransformEngrave"))
      if (one.number("group") == kind->special) rows.push_back(one.number("index"));
  if (rows.empty() || item->locked || cardsOf(player).held[card][std::abs(piece)] < 1) return player.send(answer);
  lose(player, asked._i32MaterialUnique, 1);
  answer._i32Result = Fine;
  answer._i32EngraveOption = rows[size_t(player.world->between(0, int(rows.size()) - 1))];
  summonedOf(player).engravings[piece] = answer._i32EngraveOption;
  player.send(answer);
  countCompanions(player, card);
});
}  // namespace

void countCompanions(Player& player, Card card) {
  constexpr int pieceStats = 8, bookStats = 3, bookPieces = 8;
  Summoned& mine = summonedOf(player);
  const bool ofBeasts = card == Card::Beast;
  const int kind = ofBeasts ? beasts : forms, used = (ofBeasts ? player.me().beast : player.me().form).piece;
  std::map<int, int> options;
  add(options, row(ofBeasts ? "SinSuInfo" : "TransformInfo", used), pieceStats);
  if (const auto traits = mine.traits.find({kind, used}); traits != mine.traits.end())
    for (const uint32_t trait : traits->second) options[int(trait & 0xFFFF)] += int(trait >> 16);
  const auto engraved = mine.engravings.find(ofBeasts ? -used : used);
  if (const SampleRow* const its =
          engraved == mine.engravings.end() ? nullptr : row("TransformEngrave", engraved->second))
    options[its->number("option")] += its->number("value");
  const bool first = !mine.books.count(card);
  std::set<int>& books = mine.books[card];
  for (const auto& [number, entry] : rows(ofBeasts ? "SinSuCollectionInfo" : "TransformCollectInfo")) {
    bool whole = true;
    for (int i = 1; i <= bookPieces; ++i) {
      const int piece = entry.number((ofBeasts ? "beast" : "form") + std::to_string(i));
      whole = whole && (piece == 0 || cardsOf(player).held[card][piece] > 0);
    }
    if (!whole) continue;
    add(options, &entry, bookStats);
    if (books.insert(number).second && !first)
      player.send(SP_SinSu_Collect{.iSinsuCollectIndex = number, .iType = kind});
  }
  options.erase(0);
  if (player.me().grown[kind] != options) strengthen(player, kind, options);
}
}  // namespace sandbox
