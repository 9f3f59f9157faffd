#pragma once
#include "engine/ui/Pointer.h"
#include "ui/items/ItemIcon_New.h"

class ListItem_SaveModeItem : public View {
 public:
  Child<ItemIcon_New> _ItemIcon{this, "_ItemIcon"};
};

// The knob that wakes the screen: he drags it away from its place.
class DragUnlockObj : public Component, public PointerTarget {
 public:
  static constexpr float unlockDistance = 145, fmaxSize = 2;  // pixels of the screen; times its size
  static constexpr float smoothTime = 0.1f;                   // seconds that it stays behind the finger

  bool onPointerDown(PointerEvent&) override { return true; }
  bool onBeginDrag(PointerEvent&) override;
  bool onDrag(PointerEvent&) override;
  bool onEndDrag(PointerEvent&) override;
  void onFrame() override;

 private:
  static float dragged(const PointerEvent& event) { return (event.position - event.pressPosition).length(); }
  std::optional<Vec2> home_;   // two fingers may drag it at once
  std::optional<float> goal_;  // where the finger is
  float speed_ = 0;
};

// The player lets his character hunt and saves power: the world isn't drawn, all is silent and dark, and only what is
// worth a glance shows.
class SaveModeCon : public View {
 public:
  WIDGETS(Text_CurrentDay, Text_CurrentTime, Image_WifiOrLte, Image_BatteryFill, Text_MapName, Text_Time, Text_EarnExp,
          Text_EarnCoin, GridLayoutGroup_Item, Text_DieTime, Text_HuntEnded, Text_DungeonTime, Button_OfflineMode,
          Image_Offline, Text_Offline, PotionsCon, _touchBlocker, Bubble, _itemNameText)
  Widget Knob{this, "DragUnlockObj"};
  CLICKS(ClickOfflineMode, RemoveClickItem)

  void onBuilt() override;
  void onLateFrame() override;
  Vec2 ownSize() const override { return {}; }
  void SaveModeStart();
  void SetMapName();
  void SetExp(int64_t gain);
  void SetMoney(int64_t gain);
  void SetDie();
  void SetRemainDungeonTime(uint32_t seconds);
  void GetItem(int index);
  void ClickOfflineMode();
  void RemoveClickItem();

 private:
  void SetTime();
  Routine watch();
  void showMinutes();
  void name(SceneObject& row, int item);
  double earnExp_ = 0, needExp_ = 0;  // the second: of the level with which it began
  int64_t earnMoney_ = 0;
  int minutes_ = 0;
  bool wasBusy_ = false;        // as he put the screen to sleep
  std::optional<int> deadFor_;  // minutes, where the tables want them counted
  std::vector<Ref<ListItem_SaveModeItem>> rows_;
  size_t used_ = 0;
  SceneObject* named_ = nullptr;  // whose name stands above it
  float risen_ = 0;
  RoutineHandle watch_;
};

namespace UIManager {
void SetSaveMode(bool bOn);
SaveModeCon* saveMode();          // none: it is off
void CheckSaveModeCancel_ByPK();  // somebody attacks him, and he wants to know
void SetAutoSaveMode();           // so long without a touch, and it begins by itself
}  // namespace UIManager
