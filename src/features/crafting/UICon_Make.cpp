// Browsing recipes and choosing materials. Making.cpp has the rest.
#include "features/crafting/UICon_Make.h"

#include "core/Items.h"
#include "core/Jobs.h"
#include "core/Wallet.h"
#include "data/items/TextData_ItemInfo.h"
#include "engine/base/Lists.h"
#include "engine/scene/Follow.h"
#include "features/itemdetail/OtherRooms.h"
#include "ui/Helpers.h"
#include "ui/framework/Gates.h"
#include "ui/hud/Menu.h"
#include "ui/items/ItemTexts.h"
#include "ui/items/UICon_MiniInven.h"
#include "ui/widgets/TextMotion.h"

SCREEN(UICon_Make, UICon_Make, Full, UIMiddle, 0)
OPENS(showRecipeOf, UICon_Make, showRecipe)

namespace {
using crafting::Recipe;
auto& recipes() { return TextDataHolder::GetTextData_ItemMakeInfo_New(); }

int gradeOf(int item) {
  const auto* row = items().find(item);
  return row ? row->iItem_ItemRank : 0;
}
bool isReady(const Recipe& recipe) {  // of each material the first that serves is there
  for (size_t place = 0; place < recipe.dic_MakeItemList.size(); ++place)
    if (crafting::enoughFor(crafting::material(recipe, place, recipe.dic_MakeItemList[place].begin()->first)) == 0)
      return false;
  return true;
}
}  // namespace

// --- its rows

void ListItem_MakeItem::ClickItem() { above<UICon_Make>(*this).pick(int(DataKey)); }
void ListItem_MakeSubTab::ClickListItem() { above<UICon_Make>(*this).ClickSubTab(ListArr); }

void MakeMaterial::SetItem(const crafting::Material& material, bool bound, int pieces, bool hasOthers) {
  const int needed = material.byLevel ? material.value : material.value * pieces;
  const int held = GameMain::GetItemInvenCnt(material.item, true);
  const bool enough = crafting::enoughFor(material) >= pieces;
  ItemIcon->SetItemIcon(material.item, bound, needed);
  ItemIcon->SetColor(enough ? colors::white : Color{0.5f, 0.5f, 0.5f, 1});
  const std::string name = ItemIcon->itemInfo ? ItemIcon->itemInfo->strItem_Name : "";
  if (Text_Material_Name.text() != name) {
    Text_Material_Name = name;
    Text_Material_Name.object().need<MovingString>().SetString();
  }
  Text_Name = material.byLevel ? fmt::format("+{}", needed) : fmt::format("{}/{}", held, needed);
  UIManager::SetTextColor(enough ? enum_TextColor::White : enum_TextColor::Red, Text_Name);
  Btn_TempMaterial.shown(hasOthers);
  _Image_ExchageIcon.shown(items().IsCanTradeItem(material.item, bound));
  _Image_MakeIcon.shown(recipes().successIndex.contains(material.item));
  show();
}
void MakeMaterial::openWays(bool open) {
  _Obj_UtillCon.shown(open);
  _Image_Arrow_NonSelect.shown(!open);
}
void MakeMaterial::ClickInfo() { ItemIcon->ClickItemIcon(); }
void MakeMaterial::ClickNonSelectArrow() {
  above<UICon_Make>(*this).closeWays();
  openWays(true);
}
void MakeMaterial::ClickUtillIcon(int screen) { BaseScreenUI::UIOpen(enum_UICon(screen)); }
void MakeMaterial::ClickMakeIcon() { above<UICon_Make>(*this).showRecipe(ItemIcon->index); }

// --- the screen

void UICon_Make::onBuilt() {
  std::vector<std::string> jobs{GameMain::GetJobName_Bit(-1)};
  for (int job = int(JOB_TYPE::SWORDMAN); job <= int(JOB_TYPE::DOCTOR); ++job)
    jobs.push_back(GameMain::GetJobName_Bit(1 << (job - 1)));
  _JobDropBox.options(jobs);
  Button_Guides.onClick([this] { OpenGuide("guides", 11); });
  follow(*this, GameMain::purseChanged, [this] { draw(); });

  SubTabList->fSpacing = infinitScroll->fSpacing = 8;
  SubTabList.fill([this](ListItem_MakeSubTab& row, int i) {
    row.DataKey = i + 1;
    row.Text_SubTab = items().GetString_DetailType(iTabIndex[size_t(i)]);
    UIManager::SetTextColor(i == curSubtabNum ? enum_TextColor::Yellow : enum_TextColor::Gray, row.Text_SubTab);
  });
  infinitScroll.fill([this](ListItem_MakeItem& row, int i) {
    const Recipe& recipe = *crafting::recipe(list_MakeItemID[size_t(i)]);
    row.DataKey = recipe.iMakeItem_Index;
    row.ItemIcon->SetItemIcon(recipe.iMakeItem_SuccessIndex, recipe.iMakeItem_SuccessBoundType, 0);
    ui::nameItem(*row.ItemIcon, row.Text_Name);
    row._Image_Filter.shown(!crafting::canMake(recipe));
  });
}

// The server can close either half.
void UICon_Make::Open(MakeType _Type) {
  if ((_Type == MakeType::Cook) != UIManager::isCook && UIManager::refusesHidden(enum_UICon::UICon_Make)) return;
  makeType = _Type;
  Open();
}
void UICon_Make::fill() {
  const bool cooks = makeType == MakeType::Cook;
  Text_Title = cooks ? "요리" : "제작";
  for (size_t tab = 0; tab < MainTabList.size(); ++tab)
    MainTabList[tab].shown(recipes().dic_OpenTab.contains(int(tab)));
  rest();
  iMakeIndex = 0, iMakeCount = 1;
  TempMaterialList.clear();
  ClickMainTab(cooks ? crafting::cooking : 0);
}
void UICon_Make::OnItemsChanged() {
  iMakeCount = std::min(iMakeCount, GetMaxCreateCount());  // what is left may do for fewer
  infinitScroll.refresh();
  draw();
}

// Its kinds of things, in the order of their first recipes. Dishes are all of a kind.
void UICon_Make::ClickMainTab(int tab) {
  const bool cooks = tab == crafting::cooking;
  if (cooks != (makeType == MakeType::Cook) || !Tabs(Text_MainTab, _MainTabLine).pick(tab)) return;
  iMainTab = tab;
  iTabIndex.clear();
  for (const auto& [number, recipe] : recipes().m_dicTextData_ItemMakeInfo_New)
    if (!cooks && recipe.iMakeItem_Type == tab && !holds(iTabIndex, recipe.iMakeItem_SubType))
      iTabIndex.push_back(recipe.iMakeItem_SubType);
  constexpr int lastForJobs = 2;
  _JobViewCon.shown(tab <= lastForJobs);
  _JobDropBox.setQuietly(0.f);
  SubTabList.count(iTabIndex.size());
  ClickSubTab(0);
}
void UICon_Make::ClickSubTab(int tab) {
  curSubtabNum = tab;
  SubTabList.choose(tab + 1);
  SubTabList.refresh();
  Sort_MakeItemList(true);
  pick(makeType == MakeType::Cook || list_MakeItemID.empty() ? 0 : list_MakeItemID[0]);
}

// What can be made now comes first, then the better pieces. Dishes stand as in the book.
void UICon_Make::Sort_MakeItemList(bool scrollInit) {
  const int job = int(_JobDropBox.value());
  const bool cooks = makeType == MakeType::Cook;
  std::vector<std::pair<std::pair<bool, int>, int>> found;  // lacking, grade; the recipe
  if (cooks || size_t(curSubtabNum) < iTabIndex.size())
    for (const auto& [number, recipe] : recipes().m_dicTextData_ItemMakeInfo_New)
      if (recipe.iMakeItem_Type == iMainTab && (cooks || recipe.iMakeItem_SubType == iTabIndex[size_t(curSubtabNum)]) &&
          (job == 0 || recipe.iMakeItem_Job == job))
        found.push_back({{!isReady(recipe), -gradeOf(recipe.iMakeItem_SuccessIndex)}, number});
  if (!cooks)
    std::stable_sort(found.begin(), found.end(), [](const auto& a, const auto& b) { return a.first < b.first; });
  list_MakeItemID.clear();
  for (const auto& [order, number] : found) list_MakeItemID.push_back(number);
  Obj_NoneList.shown(found.empty());
  scrollInit ? infinitScroll.count(found.size()) : infinitScroll.keep(found.size());
}

void UICon_Make::showRecipe(int item) {
  const Recipe* recipe = crafting::recipeFor(item);
  if (!recipe) return showUseOf(item);
  const MakeType type = recipe->iMakeItem_Type == crafting::cooking ? MakeType::Cook : MakeType::Equipment;
  if (!activeSelf() || makeType != type) Open(type);
  if (!activeSelf() || makeType != type) return;
  ClickMainTab(recipe->iMakeItem_Type);
  const auto kind = std::find(iTabIndex.begin(), iTabIndex.end(), recipe->iMakeItem_SubType);
  ClickSubTab(int(kind - iTabIndex.begin()));
  const auto place = std::find(list_MakeItemID.begin(), list_MakeItemID.end(), recipe->iMakeItem_Index);
  infinitScroll->SetLine(int(place - list_MakeItemID.begin()));
  pick(recipe->iMakeItem_Index);
}

// Nobody makes it: it is a material of what stands below its tabs, if it names them.
void UICon_Make::showUseOf(int item) {
  if (activeSelf()) return;
  Open(MakeType::Equipment);
  const auto* row = items().find(item);
  if (!activeSelf() || !row || row->_iMakeMainTab == 0 || row->_iMakeSubTab == 0) return;
  ClickMainTab(row->_iMakeMainTab - 1);
  ClickSubTab(row->_iMakeSubTab - 1);
}

// --- the chosen recipe

// Where the player has only one thing that would do, and it isn't the usual one.
void UICon_Make::useOnlyOnes() {
  const Recipe* recipe = crafting::recipe(iMakeIndex);
  for (size_t place = 0; place < TempMaterialList.size(); ++place) {
    const auto& serving = recipe->dic_MakeItemList[place];
    std::vector<Choice> there;
    for (const auto& [unique, item] : GameMain::inventoryItems_New)
      if (serving.contains(item.index) && crafting::fits(crafting::material(*recipe, place, item.index), item))
        there.push_back({item.index, item.boundType});
    if (there.size() == 1 && there[0].item != serving.begin()->first) TempMaterialList[place] = there[0];
  }
}

void UICon_Make::pick(int number) {
  const Recipe* recipe = crafting::recipe(number);
  infinitScroll.choose(number);
  if (std::exchange(iMakeIndex, number) != number) {
    UIManager::closeAsides();  // of the last one
    iMakeCount = 1;
    TempMaterialList.clear();
    if (recipe)
      for (const auto& serving : recipe->dic_MakeItemList) TempMaterialList.push_back({serving.begin()->first});
  }
  closeWays();
  ValueUpdate(iMakeCount);
}
void UICon_Make::closeWays() {
  for (const Ref<MakeMaterial>& row : Material_List) row->ClickSelectArrow();
}

void UICon_Make::TempMaterialSave(int place) {
  if (size_t(place) >= TempMaterialList.size()) return;
  UIManager::UIClose(enum_UICon::UICon_Item_Detail);  // the list would cover half of it
  withScreen<UICon_MiniInven>([recipe = iMakeIndex, place](UICon_MiniInven& picker) {
    auto* screen = shown<UICon_Make>();
    if (!screen || screen->iMakeIndex != recipe) return;
    picker.Open_For_MakeIndex(recipe, place, false,
                              GameMain::GetItemUnique(screen->TempMaterialList[size_t(place)].item),
                              [=](const ItemLiveData_New& item) {
                                auto* still = shown<UICon_Make>();
                                if (!still || still->iMakeIndex != recipe) return;
                                still->TempMaterialList[size_t(place)] = {item.index, item.boundType};
                                still->draw();
                                still->tellIfTooHeavy();
                              });
  });
}

void UICon_Make::draw() {
  const Recipe* recipe = crafting::recipe(iMakeIndex);
  Icon_ItemIcon->SetItemIcon(recipe ? recipe->iMakeItem_SuccessIndex : 0, recipe && recipe->iMakeItem_SuccessBoundType,
                             0, enum_ItemIcon_Type::Craft);
  ui::nameItem(*Icon_ItemIcon, Text_ItemName);
  Text_SuccessRate =
      recipe ? tr("UI.UICon_Make.Probability") +
                   recipes().GetSuccessRate(recipe->iMakeItem_SuccessRate + recipe->iMakeItem_GreatSuccessRate) + "%"
             : "";
  bool enough = recipe != nullptr;
  for (size_t place = 0; place < Material_List.size(); ++place) {
    MakeMaterial& row = Material_List[place];
    if (place >= TempMaterialList.size()) {
      row.hide();
      continue;
    }
    const Choice& choice = TempMaterialList[place];
    const crafting::Material material = crafting::material(*recipe, place, choice.item);
    row.SetItem(material, choice.bound, iMakeCount, recipe->dic_MakeItemList[place].size() > 1);
    enough = enough && crafting::enoughFor(material) >= iMakeCount;
  }
  Text_Value = iMakeCount;
  usable(Btn_Minus, iMakeCount > 1);
  showPrice(Text_Goods, price(), GameMain::money);
  usable(Btn_Before, enough && !obstacle());
}
