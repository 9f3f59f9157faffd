#include "features/awakening/Control_Awakening_StatList_Of_Page.h"

#include "core/Items.h"
#include "data/growth/TextData_AwakeTrans.h"
#include "data/items/TextData_ItemInfo.h"
#include "engine/ui/ScrollView.h"
#include "features/awakening/UICon_Awakening.h"
#include "ui/dialogs/Openers.h"
#include "ui/dialogs/ScreenOpeners.h"
#include "ui/dialogs/UICon_ConfirmWin_Explain.h"
#include "ui/hud/Currencies.h"
#include "ui/items/enum_UICon_Item_DetailOpenType.h"
#include "world/sound/SoundService.h"

namespace {
constexpr Color usual{1, 0.91f, 0.447f, 1}, special{0.588f, 0.588f, 1, 1};

// As many rows as are needed; spare ones hide.
template <class Row>
void provide(std::vector<Ref<Row>>& rows, size_t count, SceneObject& place) {
  while (rows.size() < count)
    rows.push_back(SceneObject::create(readableTypeName(typeid(Row)), &place).template add<Row>());
  for (size_t i = 0; i < rows.size(); ++i) rows[i]->setActive(i < count);
}

enum_CostType currencyOf(int item) {
  for (const enum_CostType type :
       {enum_CostType::AwakeCost, enum_CostType::Heughyeolgong, enum_CostType::Merits, enum_CostType::Hwanghyeolgong,
        enum_CostType::Confirmed_Heughyeolgong, enum_CostType::BangpaCoin, enum_CostType::Junbul_Merits,
        enum_CostType::EventCoin_1, enum_CostType::EventCoin_2, enum_CostType::EventCoin_3})
    if (UIManager::GetPriceTypeItemindex(type) == item) return type;
  return enum_CostType::Coin;
}
}  // namespace

// --- a node
void ListItem_Awakening_EachNodeStat::SetAs_Node(int index) {
  node_ = index;
  const _TextData_Awakening& node = *awakening::node(index);
  const auto& nodes = awakening::nodesOf(node._i32PageIndex, node._i32StapGroup);
  const auto place = std::find(nodes.begin(), nodes.end(), index) - nodes.begin();
  _Text_NodeName = fmt::format("{}/{}", place + 1, nodes.size());

  const bool changesLooks = TextDataHolder::GetTextData_AwakeTrans().Check_ThisAwakeNodeIs_AnimChange(
      node._i32HighGroup, node._i32LowGroup, node._i32Step);
  _Obj_AvatarGain.shown(changesLooks);
  if (changesLooks)
    _Text_Awake_AvatarGain =
        tr("UI.Awake.GainAwakeAvatar", {{"<HighGroupName>", awakening::table().GetHighGroupName(node._i32HighGroup)}});
  _RectParent_SpeicalSkill_Help.shown(node._i32Stat_ApplicationType == awakening::Special);
  _Text_SpeicalSkill = tr("UI.Awake.SpecialSkillExplain");

  size_t line = 0;
  for (const auto& [stat, value] : node.GetStatData()) {
    if (line == size_t(lines)) break;
    const auto [name, amount] = TextDataHolder::GetTextData_ItemInfo().statAndValue(stat, value.GetValue());
    _List_TextArr[line]._TextArr[0] = name;
    _List_TextArr[line++]._TextArr[1] = replaced(amount, "+ ", "+");
  }
  for (size_t i = 0; i < size_t(lines); ++i) _List_TextArr[i].setActive(i < line);

  Color color = node._i32Stat_ApplicationType == awakening::Always ? usual : special;
  color.a = awakening::isOpen(index) ? 1 : 75 / 255.0f;
  for (Widget* text : {&_Text_NodeName, &_Text_Awake_AvatarGain, &_Text_SpeicalSkill}) text->textColor(color);
  for (const Ref<TextArr>& stat : _List_TextArr)
    for (Widget& text : stat->_TextArr) text.textColor(color);
}
void ListItem_Awakening_EachNodeStat::OnClickSpecialSkill() {
  const auto overTheTree = [](UICon_ConfirmWin_Explain& window) {  // the list of nodes stays in sight
    if (const auto* screen = shown<UICon_Awakening>())
      window.SetMainConRectCopy(screen->control_Awakening_Awake->_control_Awakening_Awake_IconCtrl->object());
  };
  UIManager::ConfirmWin_Explain(awakening::node(node_)->_strExplain_On_ApllicationType_2,
                                tr("UI.Awake.SpecialSkillExplain"), overTheTree);
}

void ListItem_Awakeing_StatDataSet::Set_As_NodeGroup(int page, int nodeGroup) {
  const auto& nodes = awakening::nodesOf(page, nodeGroup);
  _Text_MainName = awakening::node(nodes.at(0))->_StepName;
  UIManager::SetTextColor(awakening::isWhole(page, nodeGroup) ? enum_TextColor::Yellow : enum_TextColor::Gray,
                          _Text_MainName);
  provide(rows_, nodes.size(), _List_ListItem_EachNodeStat.object());
  for (size_t i = 0; i < nodes.size(); ++i) rows_[i]->SetAs_Node(nodes[i]);
}

// --- the page
void Control_Awakening_StatList_Of_Page::Set_PageData(int index) {
  const auto* page = awakening::page(index);
  constexpr const char* frames[] = {"PartyDungeon_Jiguk_0", "PartyDungeon_Gwangmokcheon_0", "Awake_Spear_Padding",
                                    "Awake_Claw_Padding"};
  const int weapon = page ? std::clamp(page->_i32HighGroup, 1, awakening::classes) : 1;
  _Image_StatList_BackGround.look(frames[size_t(weapon) - 1]);
  _Text_PageName = page ? page->_GroupName : "";
  std::vector<int> nodeGroups;
  if (page) nodeGroups = page->_Dic_NodeGroup_i32List_AwakeIndex_beContainedNodeGroup.keys();
  provide(groups_, nodeGroups.size(), _List_ListItem_Awakeing_StatDataSet.object().get<ScrollView>()->content());
  for (size_t i = 0; i < nodeGroups.size(); ++i) groups_[i]->Set_As_NodeGroup(index, nodeGroups[i]);
  showNeed(index);
}

void Control_Awakening_StatList_Of_Page::showNeed(int page) {
  using Result = TextData_Awakening::Result;
  const auto* next = awakening::node(awakening::table().GetNeedOpen_AwakenIndex_OnPage(page));
  need_ = next && !next->_List_NeedItem.empty() ? next->_List_NeedItem[0] : struct_NeedItem{};
  const auto* item = TextDataHolder::GetTextData_ItemInfo().find(need_._i32Item_Index);
  if (next) {
    int all = 0;
    const int open = awakening::table().GetNodeGroupOpendCount(page, next->_i32StapGroup, all);
    _Text_CurruntPageName = fmt::format("{}  {}/{}", next->_StepName, open + 1, all);
  } else {
    _Text_CurruntPageName = "";
  }
  _Image_AwakeNeedItem.shown(item != nullptr);
  _Text_AwakeNeedItemCount = item ? grouped(need_._i32NeedCount) : "";
  _Text_AwakePercent = item ? fmt::format("{:g}%", need_._fSuccess_Per) : "-";
  BaseScreenUI::SetShowCoin(item ? currencyOf(need_._i32Item_Index) : enum_CostType::Coin, enum_CostType::Gold);
  if (item) {
    _Image_AwakeNeedItem.sprite(item->strItem_Sprite);
    const bool enough = GameMain::GetItemInvenCnt(need_._i32Item_Index, false) >= need_._i32NeedCount;
    UIManager::SetTextColor(enough ? enum_TextColor::White : enum_TextColor::Red, _Text_AwakeNeedItemCount);
  }
  _Button_Awake.dimmed(awakening::table().Check_CanAwake_Page(page, {Result::e_CurruntAwakening}) != Result::Can_Awake);
}
void Control_Awakening_StatList_Of_Page::OnClick_Percent() {
  _Text_AwakePercent.shown(!_Text_AwakePercent.shown());
  GameMain::SoundEffect("Equip_04", false, false);
}
void Control_Awakening_StatList_Of_Page::OnClickItemIcon() {
  if (TextDataHolder::GetTextData_ItemInfo().find(need_._i32Item_Index))
    UIManager::UIOpen_DetailItem(need_._i32Item_Index, false, need_._i32NeedCount,
                                 enum_UICon_Item_DetailOpenType::BaseInfo);
}
