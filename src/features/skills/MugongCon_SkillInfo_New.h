#pragma once
#include "features/skills/Mugong_Detail_TextSet.h"
#include "ui/framework/UICon.h"
#include "ui/items/ItemIcon_New.h"

struct _TextData_SKillInfo_New;

// All about the skill that the player has picked. He adds points to it, sends them together, and puts it into a quick
// slot of the main screen, or into his sets of passive skills.
class MugongCon_SkillInfo_New : public UICon {
 public:
  static constexpr int sets = 3, places = 2;
  WIDGETS(_Text_Name, _Text_SkillLevel, _Text_Grade, Image_UpgradeButton, _Button_Upgrade, _Button_Plus, _Button_GrowUp,
          _Text_SkillUpgrade, PassiveCon, Details)
  Child<ItemIcon_New> _SkillIcon{this, "_SkillIcon"};
  Children<Mugong_Detail_TextSet> mugong_Detail_TextSets{this, "mugong_Detail_TextSets", 8};
  Widgets Tab_Passive{this, "Tab_Passive", sets}, _obj_PassiveBonus_Select{this, "_obj_PassiveBonus_Select", sets};
  Children<ItemIcon_New> PassiveSlot{this, "PassiveSlot", places};
  CLICKS(ClickPlus)
  CLICKS_EACH(2, Click_SkillUpgrade)
  CLICKS_EACH(places, Click_PassiveSkill)
  CLICKS_EACH(sets, Click_PassiveSkillBonus)

  void ClickSkillListItem(int SkillIndex);  // shows it; 0 or unknown: nothing
  void UpdateInfo();                        // the player's skills have changed
  void fill() override;
  void Close() override;

  int skill() const { return _iSelectedSkillIndex; }
  int pointsLeft() const;  // that aren't added yet
  void ClickPlus();
  void Click_SkillUpgrade(int isUpgrade);  // sends the added points; 0: takes them back
  void Click_PassiveSkill(int place);      // of the present set: the skill goes there, or away
  void Click_PassiveSkillBonus(int set);

 private:
  void draw();
  void offer();
  void drawPassive(bool shows);
  int _iSelectedSkillIndex = 0, iGrownSkillPoint = 0;
  int shownLevel_ = 0;
  bool offered_ = false;  // to the quick slots
};
