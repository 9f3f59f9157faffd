#pragma once
#include "engine/scene/Tween.h"
#include "features/keys/Keys.h"
#include "ui/Helpers.h"
#include "ui/lists/Rows.h"

// One slot with its key: a cap of the keyboard, or a row of the list.
class KeySetting_Elem : public View {
 public:
  WIDGETS(_curKeyText)
  CLICKS(OnListenKeyButtonClicked)
  void OnListenKeyButtonClicked();
  void show(int slot, int16_t code);  // a slot that the table doesn't name is hidden

 protected:
  int slot_ = 0;
};
class GUI_KeySetting_Elem : public KeySetting_Elem {
 public:
  WIDGETS(KeyDescStr, Image)
  void show(int slot, int16_t code);
};
class List_KeySetting_Elem : public KeySetting_Elem {
 public:
  WIDGETS(_keyDesc, _initButton)
  CLICKS(OnInitButtonClicked)
  void OnInitButtonClicked();
  void show(int slot, int16_t code);
};
// A line of the list: a heading, or two slots side by side.
class List_KeySetting_Parent : public ListItem {
 public:
  Child<List_KeySetting_Elem> LeftChild{this, "LeftChild"}, RightChild{this, "RightChild"};
  WIDGETS(Text_Header)
};

// Waits for the key that a slot is to have.
class ListenKeyUICon : public UICon {
 public:
  WIDGETS(_curKeyDescText, _curKeyText, _feedbackText, _warnText)
  CLICKS(OnApplyButtonClicked)
  void listenFor(int slot);
  void onFrame() override;
  void OnApplyButtonClicked();

 private:
  int slot_ = 0;
  int16_t code_ = 0;
  double quietUntil_ = 0;
  Tween refusal_;
};

// Which key does what. Nothing holds before it is saved.
class UICon_KeySetting : public UICon {
 public:
  static constexpr int slots = int(SHORTCUT_KEY::KEY_COUNT);
  Widgets MainTab_Selecteds{this, "MainTab_Selecteds", 2}, Text_MainTab{this, "Text_MainTab", 2};
  Children<GUI_KeySetting_Elem> GUI_Elems{this, "GUI_Elems", slots};
  Rows<List_KeySetting_Parent> KeySettingContent{this, "KeySettingContent"};
  Child<::ListenKeyUICon> ListenKeyUICon{this, "ListenKeyUICon"};
  WIDGETS(ButtonBG, GUICon, ListCon, ButtonCon, KeySettingInitButton, KeySettingRevertButton, KeySettingSaveButton)
  CLICKS(OnKeySettingInitButtonClicked, OnKeySettingRevertButtonClicked, OnKeySettingSaveButtonClicked)
  CLICKS_EACH(2, ClickMainTab)

  void onBuilt() override;
  void fill() override;
  void Close() override;
  void ClickMainTab(int tab);
  void OnKeySettingInitButtonClicked();
  void OnKeySettingRevertButtonClicked();
  void OnKeySettingSaveButtonClicked();

  int16_t keyOf(int slot) const { return keys_[size_t(slot)]; }
  std::optional<int> otherWith(int slot, int16_t code) const;  // another slot that has this key
  void give(int slot, int16_t code);                           // no other slot keeps it

 private:
  void draw();
  void drawList();
  struct Line {
    std::string heading;
    std::vector<int> slots;  // none: it is a heading
  };
  std::vector<Line> lines_;
  Shortcuts::KeyCodes keys_{};
  Tabs tabs_{Text_MainTab, MainTab_Selecteds};
};
