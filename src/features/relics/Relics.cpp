#include "features/relics/Relics.h"

#include "core/Buffs.h"
#include "core/Growth.h"
#include "core/Items.h"
#include "core/Wallet.h"
#include "features/relics/UICon_Relics.h"
#include "features/relics/older/RelicUIContainer.h"
#include "net/Handler.h"
#include "net/packets/Relics.h"
#include "ui/framework/OlderWindows.h"
#include "ui/hud/HudPanel.h"

Listeners<> relics::changed;

const relics::Relic* relics::relic(int index) {
  return TextDataHolder::GetTextData_RelicInfo().m_dicTextData_RelicInfo.find(index);
}
const relics::Part* relics::part(int index) {
  return TextDataHolder::GetTextData_RelicPartsInfo().m_dicTextData_RelicPartsInfo.find(index);
}
std::vector<const relics::Part*> relics::parts(int relic) {
  return TextDataHolder::GetTextData_RelicPartsInfo().m_dicRelicPartsMapping.get(relic);
}
size_t relics::placeOf(const Part& part) {
  const auto all = parts(part.iRelic_Index);
  return size_t(std::find(all.begin(), all.end(), &part) - all.begin());
}

int relics::grade(int part) { return GameMain::dicRelicParts_HoldData.get(part).iRelic_Option; }
int relics::grades(const Part& part) { return part.iType == OnlyOne ? 1 : part.iType == OneOfTwo ? 2 : 3; }
bool relics::isBest(const Part& part) {
  const int its = grade(part.iRelicParts_Index);
  return part.iType == ByGrade ? its == grades(part) : its != 0;  // with the others it is a matter of taste
}
bool relics::isOpen(const Part& part) { return part.iPrevIndex == 0 || grade(part.iPrevIndex) != 0; }
int relics::restored(int relic) {
  const auto all = parts(relic);
  return int(
      std::count_if(all.begin(), all.end(), [](const Part* part) { return grade(part->iRelicParts_Index) != 0; }));
}
const relics::Part* relics::next(int relic) {
  const auto all = parts(relic);
  for (const Part* part : all)
    if (grade(part->iRelicParts_Index) == 0) return part;
  for (const Part* part : all)
    if (!isBest(*part)) return part;
  return nullptr;
}

bool relics::isSupplied(const Part& part, size_t material) {
  constexpr int standsForAny = 90301;
  const RelicMaterialData& needed = part.List_RelicMaterial.at(material);
  const int held =
      std::max(GameMain::GetItemInvenCnt(needed.iMaterialIndex, false), GameMain::GetItemInvenCnt(standsForAny, false));
  return GameMain::relicEnergy >= part.iDefaultMaterialCount && held >= needed.iMaterialCount;
}

// --- messages

void NetworkMain::RestoreRelic(int relicIdx, int iMaterialIndex) {
  Log::log("CP_RELICS_OPEN : {}", relicIdx);
  request(UILock::RelicOpen, CP_RELICS_OPEN{.i32RelicsIndex = relicIdx, .i32MaterialIndex = iMaterialIndex});
}

namespace {
void tellChange() {
  PlayData::buffsChanged.tell();
  relics::changed.tell();
}
void setEnergy(int energy) {
  GameMain::relicEnergy = energy;
  tellHud(&HudPanel::OnPurseChanged);
  relics::changed.tell();
}

void ReceiveRelicList(const SP_RELICS_LIST& list) {
  auto& held = GameMain::dicRelicParts_HoldData;
  held.clear();
  for (size_t i = 0; i < list.i32RelicsIndexList.size() && list.i32RelicsIndexList[i] != 0; ++i) {
    uint32_t grades = uint32_t(list.i64RelicsList[i]);  // two bits for each part
    for (const relics::Part* part : relics::parts(list.i32RelicsIndexList[i])) {
      if (const int grade = int(grades & 3)) held.set(part->iRelicParts_Index, {part->iRelicParts_Index, grade});
      grades >>= 2;
    }
  }
  tellChange();
}
void ReceiveRelecOpen(const SP_RELICS_OPEN& reply) {
  const bool again = relics::grade(reply.i32RelicsIndex) != 0;
  if (reply.i32Result == 0 && reply.i32RelicsStep >= 1 && relics::part(reply.i32RelicsIndex))
    GameMain::dicRelicParts_HoldData.set(reply.i32RelicsIndex, {reply.i32RelicsIndex, reply.i32RelicsStep});
  tellChange();
  if (auto* screen = shown<UICon_Relics>()) screen->ReceiveEnchantResult(reply);
  if (auto* screen = older::shown<RelicUIContainer>())
    screen->RegistCon->SetRestoreResult(reply.i32RelicsIndex, reply.i32Result != 0 ? RelicResult::Fail
                                                              : again              ? RelicResult::RestoreBack
                                                                                   : RelicResult::Restore);
}
const net::Handler onList(ReceiveRelicList),
    onEnergy(+[](const SP_RELICS_STRENGTH&now) { setEnergy(now.i32RelicsStrength); }),
    onPoints(+[](const SP_RELIC_HUNNAP_POINT&now) { setEnergy(now.iHunnapPoint); });
const net::Reply onOpen(ReceiveRelecOpen);
}  // namespace
