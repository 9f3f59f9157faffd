#pragma once
#include "engine/ui/View.h"
#include "ui/framework/enum_UICon.h"

class ListItem;

// Marks a button that only warns on the server where all servers meet. The layout names it:
//   "components": {"OnlyAtHome": {}}
struct OnlyAtHome : Component {};

enum class enum_WindowType { Full = 0, Small = 1, InnerCon = 2 };
enum class enum_SortingLayer { UILow = 0, UIMiddle, UIHigh, UIHighOver, UICover, UITalk, UIBlur, UIHighst };

// Base of every screen, window and panel. Opening and closing follow the rules of its kind: a full window replaces all
// others and hides the HUD, a small one replaces those of its group, a panel lives inside another screen.
//
//   class UICon_Friend : public UICon {
//    public:
//     WIDGETS(Text_Count)
//     CLICKS(ClickAdd, Close)
//     void fill() override;                     // what it shows each time it opens
//   };
//   SCREEN(UICon_Friend, UICon_Friend, Small, UIMiddle, 0)   // in the .cpp: key, class, kind, layer, close group
class UICon : public View {
 public:
  // The registry knows these of each screen (see SCREEN); a panel inside another has none.
  struct Kind {
    enum_WindowType window = enum_WindowType::InnerCon;
    enum_SortingLayer layer = enum_SortingLayer::UILow;
    int group = 0;
  };
  static Kind beingLoaded;
  enum_WindowType WinType = beingLoaded.window;
  enum_SortingLayer SLayer = beingLoaded.layer;
  int GroupIndex = beingLoaded.group;  // small windows replace their group, but for 0; 1000 is never closed by others,
                                       // 2000 has no currency bar
  bool _bOffSound = true, _bEscape = true;
  enum_UICon _enum_UICon = enum_UICon::UICon_None;
  Widget Button_Guides{this, "Button_Guides", Widget::Optional};
  std::vector<Ref<Control>> WorldDisableButtons;  // those that are OnlyAtHome

  CLICKS(Close)
  virtual void InitUI();  // stretches it over its layer
  virtual void Open();    // closes what gives way, itself too when it is open, shows it in front and fills it
  virtual void fill() {}  // with the present state; may close it again
  virtual void OpenSound();
  virtual void MainBG();  // stretches the background over the whole layer
  virtual void Close();   // hides it; by its button, the back key or the rules of another window
  // What the registry calls when the screen is asked for by its key.
  virtual void OpenBy(uint64_t unique, int index, bool escape) { Open(); }
  virtual void ClickListItem(SceneObject& row) {}
  // A list wants `row` to show entry `index`. `type` tells the screen's lists apart.
  virtual void SetListItem(int index, ListItem& row, bool fresh, int type) {}

  // What it shows of the player has changed. Called only while it shows, but for the marks of the friend, exchange and
  // chat screens.
  virtual void OnItemsChanged() {}
  virtual void OnWeightChanged() {}  // how much is carried, without a new item
  virtual void OnSkillsChanged(bool listToo) {}
  virtual void OnTaxChanged() {}
  virtual void OnBadges() {}  // the marks of what is new

  void HandleWorldBlockButtons();
  void Play_Sound(std::string_view name) const;
  void OpenGuide(std::string_view key, int type) const;
  void PCSetting();
  bool isPcSetted = false;

  void onAttached() override;
  static constexpr bool fillsItsPlace = true;  // as a panel inside another
  Vec2 ownSize() const override { return WinType == enum_WindowType::Full ? Vec2{} : Vec2{1200, 760}; }

 private:
  std::vector<ClickEvent> _DisabledOriginEvents;  // of the blocked buttons, with all that was added since
};
