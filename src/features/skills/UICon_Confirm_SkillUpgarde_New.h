#pragma once
#include "ui/dialogs/FeatureWindows.h"
#include "ui/dialogs/QuestionWindow.h"
#include "ui/items/ItemIcon_New.h"

// Does the player want to raise a skill with this material? He sees what it would change, and can take another one.
class UICon_Confirm_SkillUpgarde_New : public QuestionWindow {
 public:
  static constexpr int changes = 5;
  WIDGETS(_Obj_Material_Change, Text_Title, Text_Content1, Text_Content2, Text_Confirm, _Image_Sprite_Button_Confirm,
          _Text_TrySkillName, _Text_TryMaterialName, _Text_Level_Before, _Text_Level_After, Text_Price)
  Child<ItemIcon_New> _itemIcon_Skill{this, "_itemIcon_Skill"}, _itemIcon_Material{this, "_itemIcon_Material"};
  Widgets EffectKey{this, "EffectKey", changes}, EffectBefore{this, "EffectBefore", changes},
      EffectAfter{this, "EffectAfter", changes};
  CLICKS(ClickConfirm, ClickCancle, ClickMaterical_Change)

  void ConfirmSkillUpgarde(Dele_Confirm_SkillUpgarde dele, int iSkillIndex, uint64_t itemUnique,
                           const std::string& Title, const std::string& Content1, const std::string& Content2,
                           const std::string& str_Button_Cancle, const std::string& str_Button_Confirm,
                           const std::string& str_Sprite_Button_Cancle, const std::string& str_Sprite_Button_Confirm);
  void ClickConfirm() { Process(true); }
  void ClickCancle() { Process(false); }
  void ClickMaterical_Change();
  void Close() override { Process(false); }

 private:
  void Process(bool confirmed);
  void SetMaterialItemIcon(const ItemLiveData_New& item);
  void SetPercentText(int material);
  void SetEffectText();
  Dele_Confirm_SkillUpgarde dele_Confirm_SkillUpgarde;
  int SkillIndex = 0;
  uint64_t itemUnique = 0;
};
