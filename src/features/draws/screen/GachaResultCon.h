#pragma once
#include "core/Wallet.h"
#include "engine/scene/Follow.h"
#include "features/draws/screen/ListItem_GachaResult.h"
#include "features/draws/screen/ResultOpenPerformance.h"

// The drawn cards and, when all are open, what can be done next.
class GachaResultCon : public View {
 public:
  static constexpr bool fillsItsPlace = true;
  static constexpr const char* skips = "ClickPerformanceSkipButton";  // a box; ticked: draws begin with their cards
  WIDGETS(_OneContainer, _MultiHalfContainer, _MultiContainer, _LineRectTr, _AniObject, _LockObject, _AllOpenButton,
          _CloseButton, _ReGachaButton, _ReGacha_Text, _ReGacha_ShopButton, _ReGacha_Shop_Button, _ReGacha_Shop_Text,
          _AutoGachaCancle_Button, _AutoGachaCancleTimer_Text, _RamainCount_Text, _OpenHint, _PerformanceSkip,
          _PerformanceSkipGroup)
  Child<ListItem_GachaResult> _OneResult{this, "_OneResult"};
  Children<ListItem_GachaResult> _ResultArrayHalf{this, "_ResultArrayHalf", 4}, _ResultArray{this, "_ResultArray", 12};
  Child<ResultOpenPerformance> _ResultOpenPerformance{this, "_ResultOpenPerformance"};
  CLICKS(ClickAllOpen, ClickPerformanceSkipButton, ResultPerformanceClose)

  // `again`: what was combined can be combined again.
  void SetResultList(const CardKind& kind, const std::vector<int>& pieces, SummonType how, bool again);
  void Open(ListItem_GachaResult& GachaResult);
  void ClickAllOpen();
  void ClickPerformanceSkipButton();
  void ShowAlone(const CardKind& kind, int piece);  // large; cards that were being opened wait
  void ResultPerformanceClose();
  void ButtonCheck();  // the buttons for what can be done now
  void lastDraw();     // none follows by itself, but the player may ask for another

  void onBuilt() override {
    follow(*this, GameMain::purseChanged, [this] { showAffordable(); });
  }
  void onFrame() override;

 private:
  bool allOpen() const;
  void showAffordable();  // is the same draw, once more?
  Routine openAll();
  Routine nextDraw();
  std::vector<ListItem_GachaResult*> cards_;
  SummonType how_{};
  bool again_ = false, done_ = false;
  RoutineHandle opening_, next_;
};
