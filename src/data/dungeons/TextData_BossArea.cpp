#include "data/dungeons/TextData_BossArea.h"

#include "core/Costs.h"
#include "data/TableRegistry.h"
#include "data/settings/TextData_Define.h"
#include "net/packets/Dungeons.h"
#include "ui/Toasts.h"

TABLE("Vovadu_BossContents_Info", TextData_BossArea, GetTextData_BossArea)

bool TextData_BossArea::ReadTextData(const Asset& asset) {
  return eachRow(asset, LfRows, [&](TableRow& r) {
    _TextData_BossArea x;
    std::vector<int> place;
    r >> x._i32BossAreaIndex >> x._bLocalActive;
    if (!x._bLocalActive) return;
    r >> x._i32GroupIndex >> x._i32LocalIndex >> x._i32LocalGrade;
    r.skip() >> place >> x._i32BossIndex;
    if (place.size() < 2) r.fail("a place is x/y");
    x._Vec2BossPos = {place[0], place[1]};
    if (x._i32LocalIndex == 0) {  // where the group's players start, with the map in the boss's cell
      m_dic_EachGroupStartPointData.add(x._i32GroupIndex, {x._i32GroupIndex, x._i32BossIndex, x._Vec2BossPos});
      return;
    }
    r.to(16) >> x._i32ResponeTimeTic;
    r.add(m_dicTextData_BossArea, x._i32BossAreaIndex, x);
    m_dicTextData_EachGroup_EachLocal_BossAreaIndex[x._i32GroupIndex][x._i32LocalIndex].push_back(x._i32BossAreaIndex);
  });
}

bool TextData_BossArea::TryGetEach_Group_Local_ArrayNum_BossAreaIndex(int i32GroupIndex, int i32LocalIndex,
                                                                      int i32ArrNum, int& BossAreaIndex) const {
  BossAreaIndex = 0;
  const auto* group = m_dicTextData_EachGroup_EachLocal_BossAreaIndex.find(i32GroupIndex);
  const auto* bosses = group ? group->find(i32LocalIndex) : nullptr;
  if (!bosses || i32ArrNum < 0 || i32ArrNum >= int(bosses->size())) return false;
  BossAreaIndex = (*bosses)[size_t(i32ArrNum)];
  return true;
}

namespace {
int bossAt(const BossAreaInfo& info, int slot) {
  int index;
  TextDataHolder::GetTextData_BossArea().TryGetEach_Group_Local_ArrayNum_BossAreaIndex(info.i32GroupIndex,
                                                                                       info.i32LocalIndex, slot, index);
  return index;
}
}  // namespace
int BossAreaInfo::i32StateIndex() const { return bossAt(*this, i32State_ArrayNum); }
int BossAreaInfo::i32NextIndex() const { return bossAt(*this, i32Next_ArrayNum); }
void BossAreaInfo::ToNextBoss() { *this = {i32GroupIndex, i32LocalIndex, i32Next_ArrayNum, -1}; }

void TextData_BossArea::SetBossAreaInfo(const BossAreaInfo& bossAreaInfo) {
  const _TextData_BossArea* area = m_dicTextData_BossArea.find(bossAreaInfo.i32StateIndex());
  if (!area) return;
  m_dicTextData_EachGroup_EachLocal_BossAreaInfo[area->_i32GroupIndex].set(
      area->_i32LocalIndex, std::make_shared<const BossAreaInfo>(bossAreaInfo));
}

bool TextData_BossArea::TryGetLiveBossAreaInfo(int i32GroupIndex, int i32LocalIndex, BossAreaInfo& info) const {
  const auto* group = m_dicTextData_EachGroup_EachLocal_BossAreaInfo.find(i32GroupIndex);
  const auto* live = group ? group->find(i32LocalIndex) : nullptr;
  info = live ? **live : BossAreaInfo{};
  return live;
}

bool TextData_BossArea::bCheckBossAreaEnterCost(bool bUseMsg) const {
  const TextData_Define& define = TextDataHolder::GetTextData_Define();
  const bool canPay = UIManager::CheckCost(define._CostType_BossArea_EnterCostType, define._i32_BossArea_EnterCost);
  if (!canPay && bUseMsg) toast(translation("SYSTEM.ERROR.BuyError_2"));
  return canPay;
}

void TextData_BossArea::forgetPlayer() {
  m_dicTextData_EachGroup_EachLocal_BossAreaInfo.clear();
  _bossAreaUserData = {};
}
