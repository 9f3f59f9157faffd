// Which target comes next: of all who stand around, those who are worth most to the player, the nearest first.
#include "core/Capacity.h"
#include "core/Guild.h"
#include "core/Party.h"
#include "core/Player.h"
#include "core/PlayerState.h"
#include "core/Settings.h"
#include "data/items/TextData_ItemInfo.h"
#include "engine/base/Clock.h"
#include "engine/base/Log.h"
#include "engine/world/CellDistance.h"
#include "startup/definitions/MapManage.h"
#include "world/auto/AutoPlay.h"
#include "world/characters/Condition.h"
#include "world/characters/NpcKind.h"
#include "world/characters/Persona.h"
#include "world/combat/Refusals.h"
#include "world/control/PlayerControl.h"
#include "world/map/MyPlace.h"
#include "world/map/Tiles.h"
#include "world/objects/FieldItem.h"
#include "world/objects/FieldObjectManage.h"

namespace {
// The player's wishes, each with its place among them.
enum Wish { PlayersWhoAttack, MonstersWhoAttack, Enemies, QuestTargets, Listed, MonstersWhoBegin };

// The last step that the server was asked for; he may still be on his way there.
Cell whereHeGoes() {
  const Cell asked = PlayerControl::RequestedTile;
  return asked == Cell{} ? GameMain::myTile() : asked;
}

struct Chooser {
  const MapInfo* map = GameMain::mapManage.GetMapInfo(GameMain::MyMapIndex);
  const bool castle = map && map->MapType == enum_MapType::CastleMap;
  const Cell here = whereHeGoes();

  // --- what it is worth
  static int points(int place) {
    constexpr int all[] = {1000, 500, 300, 100, 50, 10};
    return place >= 0 && place < 6 ? all[place] : 5;
  }
  static int points(Wish wish, bool meets) {
    const uint32_t wishes = uint32_t(GameMain::uSettings[2]) >> (4 * wish);
    return meets && (wishes & 1) != 0 ? points(int(wishes >> 1 & 7)) : 0;
  }
  int worth(const Clickable& one) const {
    const auto* npc = dynamic_cast<const NpcKind*>(&one);
    const auto* somebody = dynamic_cast<const Persona*>(&one);
    const bool attacks = FieldObjectManage::dic_Attacker.contains(one.unique);
    int sum =
        one.myType == CharacterType::FIELDITEM && AutoPlay::pickUpItem && GameMain::ItemFirst_GetCheck() ? 2000 : 1;
    if (!npc) sum += 5;
    sum += points(MonstersWhoAttack, npc && attacks) + points(PlayersWhoAttack, somebody && attacks);
    sum += points(MonstersWhoBegin, npc && one.atkFirst) + points(Listed, (npc || somebody) && isListed(one));
    sum += points(QuestTargets, npc && npc->CheckMainQuestTarget_New());
    sum += points(Enemies, somebody && GameMain::dicEnemyMunpaData.contains(somebody->munpaInfo.MunpaUnique));
    if (castle && npc && npc->SiegeNPC_Check()) sum += npc->SiegeNPC_ArrayCheck() == 7 ? 10000 : 2000;
    return sum + (castle && somebody ? 5000 : -1);
  }
  static bool isListed(const Clickable& one) {
    const auto& list = FieldObjectManage::list_Research;
    return std::any_of(list.begin(), list.end(), [&](const Ref<Clickable>& listed) { return listed == &one; });
  }

  // --- whether it counts at all
  bool counts(const Clickable& one) const {
    const auto* who = dynamic_cast<const Condition*>(&one);
    if (who && who->IsTargetAble()) return false;  // turned to stone
    const bool huntsPlayers = Setting::AutoPK != 0;
    if (one.myType == CharacterType::PC && !huntsPlayers && !AutoPlay::isInArea(one, CharacterType::NPC)) return false;
    if (!AutoPlay::isInArea(one, one.myType)) return false;
    return !(castle && who && PlayerControl::onMySide(one));
  }
  bool mayFight(const Clickable& who, bool asked) const {
    if (!GameMain::bPkMode) return false;
    if (castle) return asked || !combat::whyNotFight(who, true);  // his party may be of several guilds
    if (combat::whyNotFight(who, true)) return false;
    const InnerMapInfo* part = map ? map->innerMap(GameMain::MyMapNum) : nullptr;
    const bool dares = FieldObjectManage::dic_Attacker.contains(who.unique) || isListed(who);
    return (part && part->PVP >= 1 && dares) || GameMain::PVPTileCheck(here.x, here.y);
  }
  // A post to train on stands up again for ever and leaves nothing: only who began on its ground strikes it by himself,
  // or who is where damage is counted.
  static constexpr int post = 8;
  bool trains() const {
    if (map && map->MapType == enum_MapType::DPS) return true;
    const Cell began = PlayerControl::vecSavePos;
    return GameMain::GetCurrentBlock(began.x, began.y).find("TRA_TILE") != std::string::npos;
  }
  bool mayHunt(const Clickable& one, const NpcKind& its, bool asked) const {
    const auto* row = its.row();
    if (!row) return false;
    static constexpr int hunted[] = {1, 2, 5, 6, 7, 8, 9, 10, 13, 14, 15, 16};
    const bool byKind = std::find(std::begin(hunted), std::end(hunted), row->iNPC_Type) != std::end(hunted) ||
                        (row->iNPC_Type == 12 && player::hasSiegeBuff());
    const bool mayStrike =
        byKind && (row->iNPC_Type != post || trains()) && !combat::isTooGoodFor(one) && !combat::whyNotFight(one, true);
    return (asked || mayStrike) && !PlayerControl::onMySide(one) &&
           (!AutoPlay::manner || PlayerControl::isTargetMine(one));
  }
  static bool mayTake(const FieldItem& item) {
    const auto* row = TextDataHolder::GetTextData_ItemInfo().m_dicTextData_ItemInfo_New.find(item.itemIndex);
    if (!row || !GameMain::InvenWeightCheck() || !PlayerControl::isTargetMine(item)) return false;
    if (Clock::realTime() < item.refusedUntil) return false;
    return GameMain::isMissingInBook(item.itemIndex) ||
           (GameMain::ItemGetRankCheck(row->iItem_ItemRank, row->iItem_BaseType) &&
            GameMain::ItemConsum_GetCheck(*row) && GameMain::ItemETC_GetCheck(*row));
  }
  bool isEligible(const Clickable& one, bool asked) const {
    if (!one.isAlive() || AutoPlay::isUnreachable(one.unique) || one.isMine()) return false;
    if (const auto* npc = dynamic_cast<const NpcKind*>(&one)) return mayHunt(one, *npc, asked);
    if (one.Equipable()) return mayFight(one, asked);
    const auto* item = dynamic_cast<const FieldItem*>(&one);
    return item && !asked && mayTake(*item);
  }
  float away(const Clickable& one) const {
    return std::hypot(float(one.finaltilexy.x - here.x), float(one.finaltilexy.y - here.y));
  }
};
}  // namespace

bool AutoPlay::isInArea(const Clickable& one, CharacterType as) {
  const int around = area();
  if (around < 0) return true;
  const bool monster = as != CharacterType::PC && as != CharacterType::FIELDITEM;
  const auto* const me = FieldObjectManage::me<Persona>();
  const int reach = (monster ? around : 10) + one.bodySize + (me ? me->GetAttackRange() : 0);
  return distance(one.finaltilexy, PlayerControl::vecSavePos) <= reach;
}

bool AutoPlay::AppointNextTarget(const Clickable* preClick, bool bFromStick) {
  if (!player::isHere()) return false;
  const Chooser chooser;
  std::vector<Clickable*> around;
  FieldObjectManage::each([&](Clickable& one) {
    if (chooser.counts(one)) around.push_back(&one);
  });
  forgetUnreachable(around.size());

  struct Ranked {
    Clickable* one;
    int worth;
    float away;
  };
  std::vector<Ranked> ranked;
  for (Clickable* one : around)
    if (chooser.isEligible(*one, bFromStick)) ranked.push_back({one, chooser.worth(*one), chooser.away(*one)});
  std::stable_sort(ranked.begin(), ranked.end(), [](const Ranked& a, const Ranked& b) {
    return a.worth != b.worth ? a.worth > b.worth : a.away < b.away;
  });
  if (ranked.empty()) {
    Log::log("FindNextTarget failed : there is no available target");
    return false;
  }
  const auto before =
      std::find_if(ranked.begin(), ranked.end(), [&](const Ranked& entry) { return entry.one == preClick; });
  const bool hasNext = before != ranked.end() && before + 1 != ranked.end();
  PlayerControl::SetClickedTarget_New(*(hasNext ? before + 1 : ranked.begin())->one, false);
  return true;
}

bool AutoPlay::AppointItem() {
  if (!player::isHere()) return false;
  const Cell here = whereHeGoes();
  Clickable* nearest = nullptr;
  int least = std::numeric_limits<int>::max();
  FieldObjectManage::each<FieldItem>([&](FieldItem& item) {
    const int x = item.finaltilexy.x - here.x, y = item.finaltilexy.y - here.y;
    const bool free = item.isAlive() && (item.ownerUnique == 0 || FieldObjectManage::isMe(item.ownerUnique));
    if (free && x * x + y * y < least) nearest = &item, least = x * x + y * y;
  });
  if (nearest) PlayerControl::SetClickedTarget(*nearest);
  return nearest != nullptr;
}
