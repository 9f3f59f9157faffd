#include "world/auto/TargetSearch.h"

#include "core/Friends.h"
#include "core/Guild.h"
#include "core/HudHooks.h"
#include "core/PlayData.h"
#include "core/PlayerState.h"
#include "core/Settings.h"
#include "data/settings/TextData_Define.h"
#include "engine/base/Clock.h"
#include "world/characters/NPC.h"
#include "world/characters/PC.h"
#include "world/control/ActCycle.h"
#include "world/control/PlayerControl.h"
#include "world/objects/FieldObjectManage.h"

namespace {
State<RoutineHandle> _AutoReserch = fresh;

// Which kinds the player has ticked.
struct Ticks {
  uint32_t set;
  bool operator[](int place) const { return (set >> place & 1) != 0; }
};
enum PlayerTick { Berserk, PlayerAttacks, Alert, EnemyGuild, OtherPlayers };
enum HigherTick { HigherAttacks, Boss, Elite };
enum NormalTick { NormalAttacks, Quest, Aggressive, Others };

bool attacksMe(const Clickable& one) { return FieldObjectManage::dic_Attacker.contains(one.unique); }

bool isWanted(const NPC& npc) {
  const auto* row = npc.row();
  const int type = row ? row->iNPC_Type : 0;
  constexpr int normal = 1, elite = 2;
  if (type == 0 || type == 3 || type == 4 || type == 8 || PlayerControl::onMySide(npc)) return false;
  if (type != normal) {
    const Ticks ticks{uint32_t(int(Setting::SearchHigherNpcKinds))};
    return Setting::SearchHigherNpcs && (ticks[HigherAttacks] || !attacksMe(npc)) && (ticks[Elite] || type != elite);
  }
  const Ticks ticks{uint32_t(int(Setting::SearchNormalNpcKinds))};
  if (!Setting::SearchNormalNpcs) return false;
  if (npc.CheckMainQuestTarget_New()) return ticks[Quest];
  if (!ticks[NormalAttacks] && attacksMe(npc)) return false;
  return npc.atkFirst ? ticks[Aggressive] : ticks[Others] || PlayerControl::targetclickable == &npc;
}

bool isWanted(const PC& player) {
  if (!Setting::SearchPlayers || PlayerControl::onMySide(player)) return false;
  constexpr int berserk = 7;
  const Ticks ticks{uint32_t(int(Setting::SearchPlayerKinds))};
  const auto& alerts = GameMain::dic_Alert_New;
  const bool alert = ticks[Alert] && std::any_of(alerts.begin(), alerts.end(), [&](const auto& entry) {
                       return entry.second.strName == player.userName;
                     });
  const bool kinds[] = {player.tendecy == berserk, attacksMe(player), alert,
                        GameMain::dicEnemyMunpaData.contains(player.munpaInfo.MunpaUnique)};
  for (const int kind : {Berserk, PlayerAttacks, EnemyGuild})
    if (kinds[kind] && !ticks[kind]) return false;
  return ticks[OtherPlayers] || std::any_of(std::begin(kinds), std::end(kinds), [](bool is) { return is; });
}

int range() {  // tiles; 0: as far as he sees
  const std::vector<int>& ranges = TextDataHolder::GetTextData_Define().List_NPCSearch_AreaValue;
  const size_t chosen = size_t(int(Setting::NPCSearchRange));
  return chosen < ranges.size() && chosen < 3 ? ranges[chosen] : 0;
}

void mark(Clickable* one, bool on, int order) {
  if (auto* npc = dynamic_cast<NPC*>(one)) npc->ReserchMarkOnOff(on, order);
  if (auto* player = dynamic_cast<PC*>(one)) player->ReserchMarkOnOff(on, order);
}

Routine search() {
  while (Setting::AutoSearch) {
    Npc_Reserch::ClickReserch(true);
    const int term = Setting::AutoSearchTerm;
    co_await seconds(term == 0 ? 3 : 5 * term);
  }
}
}  // namespace

void Npc_Reserch::ClickReserch(bool bAuto) {
  constexpr float pause = 3;
  PC* me = FieldObjectManage::myPC.get();
  const float now = float(Clock::realTime()), early = bAuto ? 0.1f : 0;  // the shortest term is the pause itself
  if (!me || now + early < PlayData::_SerchButtonCool) return;
  PlayData::_SerchButtonCool = now + pause;
  me->show("SearchEff");

  struct Match {
    Ref<Clickable> one;
    float away;
  };
  std::vector<Match> matches;
  FieldObjectManage::each<Character>([&](Character& who) {
    const auto* npc = dynamic_cast<const NPC*>(&who);
    const auto* player = dynamic_cast<const PC*>(&who);
    if (who.deadOrAlive == DeadOrAlive::DEAD || who.isMine() || who.IsTargetAble()) return;
    if (!(npc ? isWanted(*npc) : player && isWanted(*player))) return;
    const Cell from = me->finaltilexy, to = who.finaltilexy;
    const float away = std::floor(std::hypot(float(to.x - from.x), float(to.y - from.y)) * 10) / 10;
    if (range() == 0 || away <= float(range())) matches.push_back({who, away});
  });
  std::stable_sort(matches.begin(), matches.end(), [](const Match& a, const Match& b) { return a.away < b.away; });
  if (matches.size() > 8) matches.resize(8);

  for (const Ref<Clickable>& former : FieldObjectManage::list_Research) mark(former.get(), false, -1);
  FieldObjectManage::list_Research.clear();
  FieldObjectManage::list_ReserchDistance.clear();
  for (const Match& match : matches) {
    FieldObjectManage::list_Research.push_back(match.one);
    FieldObjectManage::list_ReserchDistance.push_back(match.away);
    mark(match.one.get(), true, int(FieldObjectManage::list_Research.size()));
  }
  FieldObjectManage::searched.tell(!bAuto);
}
void Npc_Reserch::AutoReserch() {
  _AutoReserch.stop();
  _AutoReserch = control::host().start(search());
}
void Npc_Reserch::CancelReserch() { _AutoReserch.stop(); }
void Npc_Reserch::forget(const Clickable& one) {
  const auto listed = std::ranges::find(FieldObjectManage::list_Research, &one, &Ref<Clickable>::get);
  if (listed == FieldObjectManage::list_Research.end()) return;
  mark(listed->get(), false, -1);
  FieldObjectManage::list_Research.erase(listed);
  FieldObjectManage::Reserch_DistanceCheck();
}
