#include "features/mapae/Tablets.h"

#include "core/AddedEffects.h"
#include "core/Player.h"
#include "data/items/TextData_ItemInfo.h"
#include "net/packets/Awakening.h"
#include "ui/Helpers.h"

Listeners<> tablets::changed;
void tablets::tellChange() {
  PlayData::buffsChanged.tell();
  changed.tell();
}

namespace {
const auto& growth() { return TextDataHolder::GetTextData_MapaeGrowthInfo().m_dicTextData_MapaeGrowupInfo; }
}  // namespace

const _TextData_MapaeInfo* tablets::row(int tablet) {
  return TextDataHolder::GetTextData_MapaeInfo().m_dicTextData_MapaeInfo_Each.get(tablet);
}
const _TextData_MapaeGrowupInfo* tablets::grownRow(int tablet, int level) {
  const auto* levels = growth().find(tablet);
  return levels ? levels->find(level) : nullptr;
}
int tablets::grade(int tablet) {
  const auto* its = row(tablet);
  return its ? its->iMapae_Rank : 0;
}
int tablets::mostLevel(int tablet) {
  const auto* levels = growth().find(tablet);
  return levels ? int(levels->size()) + 1 : 1;
}
std::string tablets::name(int tablet, int level) {
  const auto* its = row(tablet);
  const auto* grown = level > 1 ? grownRow(tablet, level) : nullptr;
  return grown ? grown->strMapaeName : its ? its->strMapae_Name : "";
}
std::string tablets::icon(int tablet, int level) {
  const auto* its = row(tablet);
  const auto* grown = level > 1 ? grownRow(tablet, level) : nullptr;
  return grown ? grown->strMapaeIcon : its ? its->strMapae_Icon : "";
}
std::string tablets::levelMark(int level) { return level > 1 ? fmt::format("+{}", level - 1) : ""; }

MapaeData tablets::dataOf(int tablet) {
  if (const MapaeData* held = GameMain::dicMapae_HoldData.find(tablet)) return *held;
  MapaeData fresh{.iMapae_Index = tablet};
  if (const auto* its = row(tablet)) {
    std::copy(its->iMapae_Stat.begin(), its->iMapae_Stat.end(), fresh.iMapae_OptionStat.begin());
    std::copy(its->iMapae_StatValue.begin(), its->iMapae_StatValue.end(), fresh.iMapae_OptionStatValue.begin());
  }
  return fresh;
}
int tablets::freeCopies(int tablet) {
  const MapaeData* held = GameMain::dicMapae_HoldData.find(tablet);
  const std::vector<int>& slots = GameMain::listMapae_RegistData;
  return held ? std::max(held->iMapae_Cnt - int(std::count(slots.begin(), slots.end(), tablet)), 0) : 0;
}
int tablets::inSlot(size_t slot) {
  const std::vector<int>& slots = GameMain::listMapae_RegistData;
  return slot < slots.size() ? slots[slot] : 0;
}
size_t tablets::openSlots() {
  const int level = player::level();
  return size_t(std::find_if(slotLevels.begin(), slotLevels.end(), [&](int needed) { return level < needed; }) -
                slotLevels.begin());
}

// --- the best ones

namespace {
bool madeFor(int jobs, int job) {  // 3: for all who work magic
  return jobs == 1 || jobs == 2 ? job == jobs : jobs == 3 && job >= 3 && job <= 5;
}
}  // namespace
std::vector<int> tablets::best(size_t slots) {
  std::vector<int> plan;
  for (const bool ownJob : {true, false})
    for (int grade = 6; grade >= 1 && plan.size() < slots; --grade) {
      std::vector<const MapaeData*> some;
      size_t copies = plan.size();
      for (int step = 5; step >= 1 && copies < slots; --step)
        for (const auto& [index, held] : GameMain::dicMapae_HoldData) {
          const auto* its = row(index);
          if (!its || its->iMapae_Rank != grade || its->iMapae_Step != step || held.iMapae_Cnt < 1) continue;
          if (madeFor(its->iMapae_Job, int(player::job())) != ownJob) continue;
          some.push_back(&held);
          copies += size_t(held.iMapae_Cnt);
        }
      std::sort(some.begin(), some.end(), [](const MapaeData* a, const MapaeData* b) {
        return std::pair(a->iMapae_OptionStatValue[0], a->iMapae_Index) >
               std::pair(b->iMapae_OptionStatValue[0], b->iMapae_Index);
      });
      for (const MapaeData* one : some)
        plan.insert(plan.end(), std::min(size_t(one->iMapae_Cnt), slots - plan.size()), one->iMapae_Index);
    }
  return plan;
}

// --- how they show

OrderedMap<int, int> tablets::stats(int tablet, int slot) {
  OrderedMap<int, int> sums;
  const MapaeData its = dataOf(tablet);
  for (size_t i = 0; i < its.iMapae_OptionStat.size() && its.iMapae_OptionStat[i] != 0; ++i)
    sums[its.iMapae_OptionStat[i]] += tabletShare(its.iMapae_OptionStatValue[i], slot);
  return sums;
}
void tablets::showStats(const OrderedMap<int, int>& stats, Widget& names, Widget& values) {
  std::string left, right;
  for (const auto& [stat, value] : stats) {
    const auto [name, amount] = items().statAndValue(stat, value);
    left += name + "\n";
    right += amount + "\n";
  }
  names = stats.empty() ? "없음" : left;
  values = right;
}

std::string tablets::percent(double rate) { return formatNumber(rate) + "%"; }
void tablets::Picture::show(int tablet, int level) const {
  constexpr int glowsFrom = 4;
  const int its = grade(tablet);
  frame.sprite(items().GetBackGround_SpriteString_Rank(std::max(its, 1)));
  glow.shown(its >= glowsFrom);
  glow.color(items().GetItemColor(its, false));
  icon.shown(its > 0);
  if (its > 0) icon.sprite(tablets::icon(tablet, level));
}

// --- requests

void NetworkMain::RegistMapae(int iType, int unique, int slotIdx, bool byItself) {
  Log::log("CP_MAPAE : {}", unique);
  SendPacket(CP_MAPAE{.i32RequestType = iType, .i32MapaeIndex = unique, .i32MapaeSlotIndex = slotIdx});
  byItself ? UIManager::UILock_Hold(UILock::Mapae) : UIManager::UILock_On(UILock::Mapae);
}
void NetworkMain::ScrapAllMapae(std::span<const int> mapaeList) {
  Log::log("CP_MAPAE_AUTO");
  CP_MAPAE_AUTO asked;
  const size_t count = std::min(mapaeList.size(), asked.i32MapaeDecompositionIndex.size());
  std::copy_n(mapaeList.begin(), count, asked.i32MapaeDecompositionIndex.begin());
  asked.i32ScrapCount = int(count);
  request(UILock::Mapae, asked);
}
void NetworkMain::MapaeGrowUp(int type, int mapaeIdx, int stationIdx) {
  Log::log("CP_MAPAE_UPGRADE");
  request(UILock::Mapae,
          CP_MAPAE_UPGRADE{.i32RequestType = type, .i32MapaeIndex = mapaeIdx, .i32StationIndex = stationIdx});
}
void NetworkMain::MapaeEvolution(int mapaeIdx, std::span<const int> materialMapaeIdx, int stationIdx) {
  Log::log("CP_MAPAE_EVOLUTION");
  CP_MAPAE_EVOLUTION asked{._i32MainMapeIndex = mapaeIdx, ._i32StationIndex = stationIdx};
  std::copy_n(materialMapaeIdx.begin(), std::min(materialMapaeIdx.size(), asked._i32MaterialIndex.size()),
              asked._i32MaterialIndex.begin());
  request(UILock::Mapae, asked);
}
