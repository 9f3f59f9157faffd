#include "features/books/older/Listitem_NpcBookInfo.h"

#include "data/books/TextData_NPCBookInfo.h"
#include "data/items/TextData_DropListInfo.h"
#include "data/items/TextData_ItemInfo.h"
#include "data/npcs/TextData_NPCInfo.h"
#include "engine/base/Lists.h"
#include "features/books/MonsterBook.h"
#include "features/books/older/MonsterGrades.h"
#include "ui/dialogs/ScreenOpeners.h"
#include "ui/items/enum_UICon_Item_DetailOpenType.h"

namespace {
constexpr int nowhere = 99;  // an area without a way there

const _TextData_NPCBookInfo* entryOf(int index) {
  return TextDataHolder::GetTextData_NPCBookInfo().m_dicTextData_NPCBookInfo.find(index);
}
const _TextData_NPCInfo_New* npcOf(int index) {
  return TextDataHolder::GetTextData_NPCInfo().m_dicTextData_NPCInfo_New.find(index);
}
const std::vector<int>* dropsOf(int group) {
  return TextDataHolder::GetTextData_DropListInfo().m_dicTextData_DropListInfo.find(group);
}
}  // namespace

// --- what they leave

void DropItem_NpcBook::onBuilt() {
  InfinitScroll.fill([this](ListItem_Item_S& cell, int i) {
    cell.SetItem(nullptr);
    cell.DataKey = list_DropID[size_t(i)];
    cell.itemIcon->SetItemIcon(list_DropID[size_t(i)], false, 0);
  });
}
void DropItem_NpcBook::DetailOpen(int iGroupIndex) {
  const std::vector<int>* const group = dropsOf(iGroupIndex);
  if (!group) return Close();
  list_DropID = *group;
  std::erase(list_DropID, 0);
  if (!activeSelf()) Open();
  InfinitScroll.count(list_DropID.size());
}
void DropItem_NpcBook::ClickListItem(SceneObject& row) {
  if (const auto cell = row.get<ListItem_Item_S>())
    UIManager::UIOpen_DetailItem(cell->itemIcon->index, false, 0, enum_UICon_Item_DetailOpenType::MonsterDogam);
}
void Control_BookDetail::DetailSetting(int npc) {
  if (const auto* const row = npcOf(npc)) DetailOpen(row->iNPC_DropIndex);
}

// --- one of them

void Listitem_NpcBookInfo::NpcInfoSetting(int index) {
  const auto* const entry = entryOf(index);
  const auto* const npc = entry ? npcOf(entry->iNpcBook_NpcIndex) : nullptr;
  setActive(npc);
  if (!npc) return;
  if (std::exchange(iNpcBookIndex, index) != index) control_BookDetail->hide();
  Image_NPC.sprite(npc->strIdle_Image);
  Text_NPC = npc->GetNPCName();
  const int sort = entry->iNpcBook_Type, grade = books::gradeOf(*entry);
  setOrHide(Text_NpcGrade, sort >= 1 && sort <= 4 ? tr("UI.NPCBOOK.GradeNpc." + std::to_string(sort)) : "");
  ExplanationsSetting(grade);
  const NpcBookInfo* const next = entry->dic_NpcBookInfo.find(std::max(grade + 1, books::firstGrade));
  const int kills = books::killsOf(*entry);
  ProgressSetting(kills, next ? next->iKillCount : kills);
  Button_State(entry->iNpcBook_Area);
  usable(Button_Exhibit, dropsOf(npc->iNPC_DropIndex));
}
void Listitem_NpcBookInfo::ExplanationsSetting(int iLevel) {
  const auto* const entry = entryOf(iNpcBookIndex);
  if (!entry) return;
  const int level = std::clamp(iLevel, 1, books::lastGrade);
  const auto now = books::giftsOf(*entry, level), next = books::giftsOf(*entry, level + 1);
  std::vector<int> all;  // a grade can bring others than the one before
  for (const auto* const gifts : {&now, &next})
    for (const auto& [stat, value] : *gifts)
      if (stat != 0) addOnce(all, stat);
  const auto amount = [](const std::vector<books::Gift>& gifts, int wanted) {
    for (const auto& [stat, value] : gifts)
      if (stat == wanted) return std::to_string(value);
    return std::string("0");
  };
  Text_CurLevel = fmt::format("Lv.{}", level);
  Text_NextLevel = fmt::format("Lv.{}", level + 1);
  NextCon.shown(!next.empty());
  for (size_t i = 0; i < Text_Stats.size(); ++i) {
    const int stat = i < all.size() ? all[i] : 0;
    Text_Stats[i] = items().GetItem_Stat(stat, "", false, false, false);
    Text_CurStat[i] = stat ? amount(now, stat) : "";
    Text_NextStat[i] = stat ? amount(next, stat) : "";
  }
}
void Listitem_NpcBookInfo::Button_State(int iArea) {
  Text_Warp = tr(iArea == nowhere ? "UI.SIEGE.WARPUSE.MSG.1" : "UI.MonsterBook.Explain.Warp");
  usable(Button_Warp, iArea != nowhere);
}
void Listitem_NpcBookInfo::ProgressSetting(int iCurGrade, int iNextGrade) {
  const int left = iNextGrade - iCurGrade;
  Text_RemainProgress =
      tr("UI.MonsterBook.Explain.NeedKillCount_For_NextLevel") + " : " + (left < 1 ? " -" : grouped(left));
  Image_Gauge.fill(iCurGrade == 0 ? 0 : left > 0 ? float(iCurGrade) / float(iNextGrade) : 1);
}
void Listitem_NpcBookInfo::ClickWarp() {
  if (const auto* const entry = entryOf(iNpcBookIndex); entry && entry->iNpcBook_Area != nowhere)
    books::goHunting(entry->iNpcBok_WarpInfo);
}
void Listitem_NpcBookInfo::ClickExhibit() {
  if (const auto* const entry = entryOf(iNpcBookIndex)) control_BookDetail->DetailSetting(entry->iNpcBook_NpcIndex);
}
