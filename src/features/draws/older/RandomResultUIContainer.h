#pragma once
#include "core/Wallet.h"
#include "engine/scene/Follow.h"
#include "features/draws/older/ListItem_RandomResult.h"
#include "features/draws/older/Results.h"

// What came of a draw, a synthesis or a redraw: the player turns the cards over, one by one or all at once. Then he
// goes on with the next synthesis, or buys the same draw again.
class RandomResultUIContainer : public OlderResult {
 public:
  using Delegate_RandomResult = std::function<void()>;
  WIDGETS(Text_RandomResultTitle, Text_Explain, Text_ConfirmOrNext, Button_Type1_AllOpen, Button_Confirm,
          Button_Type1_Re, Image_Price, Text_Price)
  Children<::ListItem_RandomResult> ListItem_RandomResult{this, "ListItem_RandomResult", 11};
  CLICKS(AllOpen, Confirm, ClickRandomReStart)
  void onBuilt() override {
    follow(*this, GameMain::purseChanged, [this] { drawPrice(); });
  }

  // `group`: of the odds, for a draw. `csid`: the product that was bought, 0: none.
  void ResultStart(RandomResult type, int group, std::span<const int> randomIDX, bool redraw,
                   Delegate_RandomResult dele, int remainCnt, int csid);
  void RedrawResultStart(GachaType kind, int _iItemIndex);  // of a beast or a stone
  void AllOpen();
  void EachCardEnd();
  void Confirm();
  void ClickRandomReStart();
  void TestResult();  // for developers: eleven items

 private:
  bool begin();  // false: power is being saved
  void deal(size_t place, DealtCard card);
  void StartFadeIn();
  void OpenQuit();
  void drawPrice();  // of the same draw again
  Routine openAll();
  RoutineHandle opening_;
  Delegate_RandomResult dgConfirm;
  int resultCnt = 0;          // still to be turned over
  int remainMaterialCnt = 0;  // of the synthesis; four make another piece
  int iCSID = 0;
};
