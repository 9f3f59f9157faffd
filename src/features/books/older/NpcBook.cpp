#include "features/books/older/NpcBook.h"

#include "data/books/TextData_NPCBookInfo.h"
#include "data/items/TextData_DropListInfo.h"
#include "data/items/TextData_ItemInfo.h"
#include "data/npcs/TextData_NPCInfo.h"
#include "features/books/UICon_Book_NPC.h"
#include "ui/dialogs/ScreenOpeners.h"
#include "ui/items/enum_UICon_Item_DetailOpenType.h"

namespace {
constexpr int firstLevel = 2, lastLevel = 5;
constexpr int nowhere = 99;  // an area without a way there

const _TextData_NPCBookInfo* entryOf(int index) {
  return TextDataHolder::GetTextData_NPCBookInfo().m_dicTextData_NPCBookInfo.find(index);
}
const _TextData_NPCInfo_New* npcOf(int index) {
  return TextDataHolder::GetTextData_NPCInfo().m_dicTextData_NPCInfo_New.find(index);
}
struct Gift {
  std::string stat, value;
  bool isReal() const { return numberOr<int>(stat, 0) != 0 && value != "0" && !value.empty(); }
  std::string text(const std::string& shown) const {
    return TextDataHolder::GetTextData_ItemInfo().GetItem_Stat(numberOr<int>(stat, 0), shown, false, false, false);
  }
};
std::vector<Gift> giftsOf(const _TextData_NPCBookInfo& entry, int level) {
  const NpcBookInfo* const info = entry.dic_NpcBookInfo.find(level);
  std::vector<Gift> all;
  if (!info) return all;
  const auto stats = split(info->iAbllity, "/"), values = split(info->iStat, "/");
  for (size_t i = 0; i < stats.size() && i < values.size(); ++i)
    all.push_back({std::string(stats[i]), std::string(values[i])});
  return all;
}
std::string gradeText(const char* key, int grade) {
  return grade >= 1 && grade <= 4 ? tr(key + std::to_string(grade)) : "";
}
}  // namespace

std::string ListItem_NPCBook::GradeTextSetting(int iIndex) { return gradeText("UI.NPCBOOK.Grade.", iIndex); }
Color ListItem_NPCBook::GradeImageSetting(int iIndex) {
  constexpr const char* colors[] = {"#FFFFFF", "#FF5C33", "#4D4DFF"};
  return iIndex >= 1 && iIndex <= 3 ? UIManager::GetColorByHexadecimal(colors[iIndex - 1]) : Color{0, 0, 0, 0};
}
void ListItem_NPCBook::show(int index, int grade) {
  iFindBookIndex = index;
  const auto* const entry = entryOf(index);
  const auto* const npc = entry ? npcOf(entry->iNpcBook_NpcIndex) : nullptr;
  Img_Npc.sprite(npc ? npc->strIdle_Image : "");
  Text_NpcName = npc ? npc->GetNPCName() : "";
  Text_Kind = GradeTextSetting(grade);
  Text_Kind.textColor(GradeImageSetting(grade));
}
void ListItem_NPCBook::ClickNpc() {
  const auto* const entry = entryOf(iFindBookIndex);
  if (!entry || !npcOf(entry->iNpcBook_NpcIndex)) return;
  if (auto* book = shown<UICon_Book_NPC>()) book->pick({});
}

// --- what they leave

void DropItem_NpcBook::onBuilt() {
  InfinitScroll.fill([this](ListItem_Item_S& cell, int i) {
    cell.SetItem(nullptr);
    cell.DataKey = list_DropID[size_t(i)];
    cell.itemIcon->SetItemIcon(list_DropID[size_t(i)], false, 0);
  });
}
void DropItem_NpcBook::DetailOpen(int iGroupIndex) {
  const auto* const group = TextDataHolder::GetTextData_DropListInfo().m_dicTextData_DropListInfo.find(iGroupIndex);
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

void Listitem_NpcBookInfo::NpcInfoSetting(int index, int iGrade, int iLevel) {
  const auto* const entry = entryOf(index);
  const auto* const npc = entry ? npcOf(entry->iNpcBook_NpcIndex) : nullptr;
  if (!npc) return;
  iNpcBookIndex = index;
  control_BookDetail->hide();
  Image_NPC.sprite(npc->strIdle_Image);
  Text_NPC = npc->GetNPCName();
  Text_NpcGrade = gradeText("UI.NPCBOOK.GradeNpc.", iGrade);
  ExplanationsSetting(iLevel);
  const bool reachable = entry->iNpcBook_Area != nowhere;
  Button_Warp = tr(reachable ? "UI.MonsterBook.Explain.Warp" : "UI.SIEGE.WARPUSE.MSG.1");
  usable(Button_Warp, reachable);
}
void Listitem_NpcBookInfo::ExplanationsSetting(int iLevel) {
  const auto* const entry = entryOf(iNpcBookIndex);
  if (!entry) return;
  const int level = std::clamp(iLevel, 1, lastLevel);
  const auto now = giftsOf(*entry, level), next = giftsOf(*entry, level + 1);
  const auto& known = now.empty() ? next : now;  // nothing is given for the first grade
  Text_CurLevel = fmt::format("Lv.{}", level);
  setOrHide(Text_NextLevel, next.empty() ? "" : fmt::format("Lv.{}", level + 1));
  for (size_t i = 0; i < Text_Stats.size(); ++i) {
    const bool has = i < known.size() && known[i].isReal();
    setOrHide(Text_Stats[i], has ? known[i].text("") : "");
    setOrHide(Text_CurStat[i], !has ? "" : now.empty() ? "0" : now[i].value);
    setOrHide(Text_NextStat[i], has && i < next.size() ? next[i].value : "");
  }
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

void Control_BookAblilty::AbliltyOpen(int iIndex) {
  const auto* const entry = entryOf(iIndex);
  if (!entry) return;
  Open();
  for (int level = firstLevel; level <= lastLevel; ++level) {
    std::string text;
    for (const Gift& gift : giftsOf(*entry, level))
      if (gift.isReal()) text += gift.text(gift.value) + "\n";
    Text_SearchCon[size_t(level - firstLevel)] = text;
  }
}
