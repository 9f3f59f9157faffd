#pragma once
#include "ui/framework/ListItem.h"
#include "ui/items/ItemIcon_New.h"

// How an item came out of one pass of a batch.
enum class State_Type { Destory = 0, Down1, Down2, Down3, Initial, Fail, Success };

// An item in the upgrade screen's list, or in a place of one of its tabs. A tap goes to the screen.
class ListItem_Upgrade : public ListItem {
 public:
  Child<ItemIcon_New> ItemIcon{this, "ItemIcon"};
  WIDGETS(Image_Check, BlurObject, Effect_Fail, Effect_Destroy, Effect_Up, txt_State, _Image_Time, _Button_UpgradeProb)
  CLICKS(ClickListItem, Click_UpgradeProbButton)

  uint64_t unique() const { return ItemIcon->unique(); }
  virtual void SetItem(const ItemLiveData_New* item);  // none: empty
  void ActiveCheck(bool on) { Image_Check.shown(on); }
  void Blur(bool on) { BlurObject.shown(on); }  // a dimmed one can't be chosen

  void ClickListItem() override;
  void Click_UpgradeProbButton();  // how its next step can end

  // Tells the result for a while; a destroyed item is gone afterwards.
  void StateChange(State_Type state, float delayTime, float effectTime, float standTime);
  void StopEffect();
  void ItemInit();  // empty, and silent

  void onBuilt() override { StopEffect(); }
  Vec2 ownSize() const override { return {124, 124}; }

 private:
  Routine tell(State_Type state, float delay, float lasts);
  RoutineHandle telling_;
};
