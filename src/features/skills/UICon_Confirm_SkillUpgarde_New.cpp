#include "features/skills/UICon_Confirm_SkillUpgarde_New.h"

#include "core/Items.h"
#include "core/Skills.h"
#include "core/Wallet.h"
#include "data/items/TextData_ItemInfo.h"
#include "data/skills/TextData_SkillUpgradeInfo.h"
#include "engine/base/Lists.h"
#include "features/skills/SkillTexts.h"
#include "ui/items/UICon_MiniInven.h"

WINDOW(UICon_Confirm_SkillUpgarde_New, UICon_Confirm_SkillUpgarde_New, Small, UIHigh, 0)
OPENS(Confirm_SkillUpgrade, UICon_Confirm_SkillUpgarde_New, ConfirmSkillUpgarde)

namespace {
const TextData_SKillInfo& table() { return TextDataHolder::GetTextData_SKillInfo(); }
constexpr int alwaysSucceeds = 3306;  // a material

// What is wrong with raising it; empty: nothing.
const char* refusal(const SkillData* held) {
  if (!held) return "UI.SKILLUPGRADE.ERROR.MSG1";
  if (!table().GetBasicSkillData(held->iSkillIndex, held->iSkillLevel)) return "UI.SKILLUPGRADE.ERROR.MSG2";
  if (!table().GetBasicSkillData(held->iSkillIndex, held->iSkillLevel + 1)) return "UI.SKILLUPGRADE.ERROR.MSG5";
  return "";
}
}  // namespace

void UICon_Confirm_SkillUpgarde_New::ConfirmSkillUpgarde(Dele_Confirm_SkillUpgarde dele, int iSkillIndex,
                                                         uint64_t wanted, const std::string& Title,
                                                         const std::string& Content1, const std::string& Content2,
                                                         const std::string&, const std::string& str_Button_Confirm,
                                                         const std::string&,
                                                         const std::string& str_Sprite_Button_Confirm) {
  const SkillData* held = GameMain::holdSkill.find(iSkillIndex);
  const std::vector<uint64_t> materials = table().Get_UpgradeAbleUnique(iSkillIndex);
  SkillIndex = iSkillIndex;
  itemUnique = 0;
  const std::string why = refusal(held);
  dele_Confirm_SkillUpgarde = why.empty() ? std::move(dele) : nullptr;  // a refusal is no answer of his
  if (!why.empty()) toast(tr(why));
  if (!why.empty() || materials.empty()) return Process(false);

  Open();
  Text_Title = Title;
  Text_Content1 = Content1;
  const bool fits = holds(materials, wanted);
  SetMaterialItemIcon(GameMain::inventoryItems_New.at(fits ? wanted : materials[0]));
  if (_itemIcon_Material->index != alwaysSucceeds) Text_Content2 = Content2;  // until he takes another one
  _Obj_Material_Change.shown(materials.size() > 1);
  _itemIcon_Skill->SetSkill(iSkillIndex, held->iSkillLevel);
  Text_Confirm = str_Button_Confirm;
  _Image_Sprite_Button_Confirm.sprite(str_Sprite_Button_Confirm);
  const std::string word = tr("UI.BASIC.SKILLWORD");
  _Text_Level_Before = std::to_string(held->iSkillLevel) + word;
  _Text_Level_After = std::to_string(held->iSkillLevel + 1) + word;
  _Text_TrySkillName = skills::named(skills::mine(iSkillIndex));
  SetEffectText();
}

void UICon_Confirm_SkillUpgarde_New::Process(bool confirmed) {
  answer(dele_Confirm_SkillUpgarde, nullptr, confirmed, SkillIndex, itemUnique);
}

void UICon_Confirm_SkillUpgarde_New::SetMaterialItemIcon(const ItemLiveData_New& item) {
  itemUnique = item.unique;
  _itemIcon_Material->SetItemIcon(item.index, item.boundType, 0);
  const auto color = UIManager::Get_enum_TextColor_Rank(skills::mine(SkillIndex).iSkill_Grade);
  _Text_TryMaterialName = UIManager::RichTextColor(color, _itemIcon_Material->itemInfo->GetName(item.boundType));
  SetPercentText(item.index);
}
void UICon_Confirm_SkillUpgarde_New::ClickMaterical_Change() {
  withScreen<UICon_MiniInven>([](UICon_MiniInven& picker) {
    auto* asking = shown<UICon_Confirm_SkillUpgarde_New>();
    if (!asking) return;
    const std::vector<uint64_t> materials = table().Get_UpgradeAbleUnique(asking->SkillIndex);
    if (materials.empty()) return asking->Process(false);  // they have gone meanwhile
    picker.Open_For_Unique(materials, [](const ItemLiveData_New& item) {
      if (auto* window = shown<UICon_Confirm_SkillUpgarde_New>()) window->SetMaterialItemIcon(item);
    });
  });
}

void UICon_Confirm_SkillUpgarde_New::SetPercentText(int material) {
  const auto* chances = TextDataHolder::GetTextData_SkillUpgradeInfo().GetPerposeSkillUpgradeData(
      SkillIndex, skills::mine(SkillIndex).iSkill_Level);
  if (!chances) return Process(false);
  const auto percent = [](int tics) { return formatNumber(tics / 100.0); };
  Text_Content2 = material == alwaysSucceeds ? tr("UI.SKILLUPGRADE.SUCCESS")
                                             : tr("UI.SKILLUPGRADE.REINFORCE", {{"@", percent(chances->iSuccessTic)},
                                                                                {"#", percent(chances->iKeepTic)},
                                                                                {"$", percent(chances->iFaildTic)}});
  showPrice(Text_Price, chances->iPrice, GameMain::money);
}

// Only what changes takes a line.
void UICon_Confirm_SkillUpgarde_New::SetEffectText() {
  const int level = skills::mine(SkillIndex).iSkill_Level;
  OrderedMap<int, std::pair<int, int>> values;
  for (const auto& effect : table().GetSkillEffecive_New(SkillIndex, level)) values[effect.Key].first = effect.Value;
  for (const auto& effect : table().GetSkillEffecive_New(SkillIndex, level + 1))
    values[effect.Key].second = effect.Value;
  for (Widgets* column : {&EffectKey, &EffectBefore, &EffectAfter})
    for (Widget& text : *column) text.hide();
  size_t line = 0;
  for (const auto& [effect, change] : values) {
    const auto [before, after] = change;
    if (before == after) continue;
    if (line == changes) return Log::error("skill {} changes more than there are lines", SkillIndex);
    EffectKey[line] = table().GetSkillEfect_Stat(effect, "", true, false);
    EffectBefore[line] = before;
    EffectAfter[line] = after;
    UIManager::SetTextColor(after > before ? enum_TextColor::Yellow : enum_TextColor::Red, EffectAfter[line]);
    for (Widgets* column : {&EffectKey, &EffectBefore, &EffectAfter}) (*column)[line].show();
    ++line;
  }
}
