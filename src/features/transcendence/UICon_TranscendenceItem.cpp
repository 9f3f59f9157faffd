#include "features/transcendence/UICon_TranscendenceItem.h"

#include "core/Jobs.h"
#include "core/Wallet.h"
#include "data/items/TextData_ItemInfo.h"
#include "data/items/TextData_TranscendenceItemInfo.h"
#include "engine/scene/Follow.h"
#include "ui/items/ItemTexts.h"

SCREEN(UICon_TranscendenceItem, UICon_TranscendenceItem, Full, UIMiddle, 0)

namespace {
constexpr std::pair<int, int> subTabsOf[] = {{1, 5}, {6, 12}, {13, 16}};  // weapons, armour, accessories
TextData_TranscendenceItemInfo& table() { return TextDataHolder::GetTextData_TranscendenceItemInfo(); }
const TextData_TranscendenceItemInfo::Rows* recipesOf(int position) {
  return table().m_dicTabMapping.find(int(kindsOfSubTabs.at(size_t(position))));
}
}  // namespace

void ListItem_TranscendenceItem::SetData(const transcendence::Recipe& recipe) {
  DataKey = recipe.iIndex;
  ItemIcon->SetItemIcon(recipe.iSuccessIndex, false, 0);
  ui::nameItem(*ItemIcon, Text_Name);
  _Image_Filter.shown(!recipe.Makeable);
}
void ListItem_TranscendenceItem::ClickItem() { above<UICon_TranscendenceItem>(*this).choose(int(DataKey)); }

void UICon_TranscendenceItem::onBuilt() {
  Button_Guides.onClick([this] { OpenGuide("guides", 24); });
  follow(*this, GameMain::purseChanged, [this] { _TranscendenceItemCon->refresh(); });
  std::vector<std::string> jobs = {"모든 직업"};
  for (int job = int(PCJob::SwordsMan); job <= int(PCJob::Doctor); ++job)
    jobs.emplace_back(trimmed(GameMain::GetJobName_Bit(1 << (job - 1))));
  _JobDropBox.options(jobs);
  for (size_t i = 0; i < _SubTabObject.size(); ++i)
    _SubTabObject[i]._TabName = TextDataHolder::GetTextData_ItemInfo().GetString_DetailType(kindsOfSubTabs[i]);
  infinitScroll->fSpacing = 10;
  infinitScroll.fill(
      [this](ListItem_TranscendenceItem& row, int i) { row.SetData(*_TranscendenceItemList[size_t(i)]); });
}
void UICon_TranscendenceItem::fill() {
  table().SetMapping();
  _JobDropBox.setQuietly(0.0f);
  _TranscendenceItemCon->SetTranscendenceItem(0);
  ClickMainTab(0);
}

void UICon_TranscendenceItem::ClickMainTab(int tab) {
  if (!tabs_.pick(tab)) return;
  const auto [first, last] = subTabsOf[tab];
  int opens = -1;
  for (int position = 0; position < int(_SubTabObject.size()); ++position) {
    const bool has = position >= first && position <= last && recipesOf(position);
    _SubTabObject[size_t(position)].setActive(has);
    if (has && opens == -1) opens = position;
  }
  ClickSubTab(opens);
}
void UICon_TranscendenceItem::ClickSubTab(int position) {
  _SubTab = position;
  for (size_t i = 0; i < _SubTabObject.size(); ++i) _SubTabObject[i].SetSelect(int(i) == position);
  gather();
  infinitScroll.count(_TranscendenceItemList.size());
  Obj_NoneList.shown(_TranscendenceItemList.empty());
  if (_TranscendenceItemList.empty())
    infinitScroll.choose({});
  else
    choose(_TranscendenceItemList[0]->iIndex);
}
void UICon_TranscendenceItem::gather() {
  _TranscendenceItemList.clear();
  const auto* recipes = _SubTab < 0 ? nullptr : recipesOf(_SubTab);
  if (!recipes) return;
  const int job = int(_JobDropBox.value());
  for (auto* recipe : *recipes) {
    recipe->Makeable = transcendence::canMake(*recipe);
    if (job == 0 || recipe->iJob == job) _TranscendenceItemList.push_back(recipe);
  }
  std::stable_partition(_TranscendenceItemList.begin(), _TranscendenceItemList.end(),
                        [](const auto* recipe) { return recipe->Makeable; });
}
void UICon_TranscendenceItem::UpdateList() {
  gather();
  infinitScroll.keep(_TranscendenceItemList.size());
}

void UICon_TranscendenceItem::choose(int recipe) {
  infinitScroll.choose(recipe);
  _TranscendenceItemCon->SetTranscendenceItem(recipe);
}
void UICon_TranscendenceItem::conclude(bool made) {
  _TranscendenceItemCon->conclude(made);
  UpdateList();
}
void UICon_TranscendenceItem::OnItemsChanged() {
  _TranscendenceItemCon->refresh();
  UpdateList();
}
