#include "data/quests/TextData_Request.h"

#include "core/Quests.h"
#include "core/TableHooks.h"
#include "data/TableRegistry.h"
#include "data/characters/TextData_WarpInfo.h"
#include "data/items/TextData_ItemInfo.h"
#include "data/npcs/TextData_NPCInfo.h"
#include "data/settings/TextData_Define.h"

TABLE("Vovadu_LocalquestInfo", TextData_Request, GetTextData_Request)

namespace {
// The heading carries the names of the board's tabs.
void readTabNames(const Asset& asset, OrderedMap<int, std::string>& names) {
  const std::string_view text = asset.bytes;
  const size_t start = text.find_first_not_of('\n');
  if (start == text.npos) return;
  const auto cells = split(text.substr(start, text.find('\n', start) - start), "\t");
  if (cells.size() < 2) return;
  for (std::string_view key : split(trimmed(cells[1]), "/")) names.add(int(names.size()), translation(key));
}
}  // namespace

bool TextData_Request::ReadTextData(const Asset& asset) {
  constexpr size_t jobs = 5;
  readTabNames(asset, m_dic_RequestTabName);
  const auto damaged = [](const TableRow& r, const std::exception&) {
    Log::error("TextData_Request ReadTextdata Error -  : LineNumber : {}", r.number());
  };
  return eachRow(
      asset, LfRowsNoEnd,
      [&](TableRow& r) {
        _TextData_Request x;
        r >> x._i32Index >> x._i32Local >> x._i32Limit_Myungho >> x._i32Grade >> x._i32Type >> x._i32Targetindex >>
            x._i32TargetValue >> x._i32DropItem;
        r.skip() >> translated(x._StrTitle) >> translated(x._StrDetailExplain) >> translated(x._StrExplain) >>
            translated(x._StrGoal) >> x._i32_WarpInfoIndex >> x._i32MoveCost >> x.i32Reward_Exp >> x.i32Reward_Coin;
        const auto items = split(r.take(), "/");
        if (items.size() < jobs) r.fail("a reward for each of five jobs is needed");
        for (size_t i = 0; i < jobs; ++i) {
          x._Dic_Job_RewardItem.add(JOB_TYPE(i + 1), readNumbers(items[i]).front());
          x._Dic_Job_RewardItemBoundType.add(JOB_TYPE(i + 1), false);
        }
        r >> x.i32Reward_ItemCount;

        r.add(m_dicTextData_Request, x._i32Index, x);
        m_dicTextData_ListRequest[x._i32Local].push_back(m_dicTextData_Request.find(x._i32Index));
        m_dicTextData_LocalListRequest_Index[x._i32Local].push_back(x._i32Index);
        m_dicTextData_RequestCheck.add(x._i32Local, true);
        if (x._i32Grade == 0) return;
        auto& lowest = m_dicTextData_LocalMinMyunghoIndex_WithOut_Scroll;
        lowest.set(x._i32Local, std::min(lowest.get(x._i32Local, x._i32Limit_Myungho), x._i32Limit_Myungho));
      },
      damaged);
}

enum_CostType TextData_Request::GetRefleshCostType(int i32TryRefleshTime, int& i32Cost) const {
  const auto& define = TextDataHolder::GetTextData_Define();
  const auto& types = define.List_CostType_RequestCostType;
  const auto& costs = define.List_CostType_RequestCostValue;
  const auto n = size_t(i32TryRefleshTime);
  i32Cost = -1;
  if (n >= types.size() || n >= costs.size()) return enum_CostType{};
  i32Cost = int(costs[n]);
  return enum_CostType(types[n]);
}

TextData_Request::State TextData_Request::GetQuestState(bool bClear, bool bProcess, bool bReward) {
  if (bClear && !bReward) return State::NeedReward;
  if (bProcess && !bClear) return State::Process;
  return bClear ? State::End : State::Ready;
}

int TextData_Request::Get_SortScore(int i32_Index, bool bClear, bool bProcess, bool bReward) {
  switch (GetQuestState(bClear, bProcess, bReward)) {
    case State::NeedReward: return i32_Index | 0x40000000;
    case State::Process: return i32_Index | 0x20000000;
    case State::End: return i32_Index | 0x08000000;
    case State::Ready: break;
  }
  return i32_Index | 0x10000000;
}

std::string _TextData_Request::GetLocate() const {
  const auto* warp = TextDataHolder::GetTextData_WarpInfo().m_dicTextData_WarpInfo.find(_i32_WarpInfoIndex);
  const auto map = warp ? field::GetMapInfo(warp->iWarp_MapID) : std::nullopt;
  const std::string* name =
      map ? map->innerMapName(map->innerMapNumber(warp->WarpPoint.x, warp->WarpPoint.y)) : nullptr;
  return name ? *name : std::string();
}

std::string _TextData_Request::GetLocate_WorldName() const {
  const auto* warp = TextDataHolder::GetTextData_WarpInfo().m_dicTextData_WarpInfo.find(_i32_WarpInfoIndex);
  const auto map = warp ? field::GetMapInfo(warp->iWarp_MapID) : std::nullopt;
  return map ? map->WorldMapName : std::string();
}

std::string _TextData_Request::GetGoal() const {
  if (!_StrGoal.empty() && _StrGoal != "0") return _StrGoal;
  if (_i32Targetindex == 0) return translation("UI.ReQuest.GoalText.Kill_BASE");
  const auto* target = TextDataHolder::GetTextData_NPCInfo().m_dicTextData_NPCInfo_New.find(_i32Targetindex);
  if (!target) return {};
  const auto about = [&](const char* key) { return replaced(translation(key), "<NPCNAME>", target->strNPC_Name); };
  if (_i32Type == 1 || _i32Type == 3) return about("UI.ReQuest.GoalText.Kill");
  const auto* item = TextDataHolder::GetTextData_ItemInfo().find(_i32DropItem);
  if (_i32Type != 2 || !item) return {};
  return replaced(about("UI.ReQuest.GoalText.GETITEM"), "<ITEMNAME>", item->GetName(_bDropItemBoundType));
}

TextData_Request::State TextData_Request::GetQuestState(const RequestData& questData) {
  return GetQuestState(questData._bClear, questData._bProgress, questData._bReward);
}
