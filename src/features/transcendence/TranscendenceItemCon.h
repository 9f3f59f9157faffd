#pragma once
#include "engine/scene/Tween.h"
#include "features/transcendence/Transcendence.h"
#include "ui/items/ItemIcon_New.h"

class TranscendenceMaterialCon : public View {
 public:
  Child<ItemIcon_New> _TranscendenceMaterialIcon{this, "_TranscendenceMaterialIcon"};
  WIDGETS(_TranscendenceMaterialName, _TranscendenceMaterialCount)
  void SetMaterialInfo(int item, int count);
  Vec2 ownSize() const override { return {264, 300}; }
};

// A place for one of the player's pieces.
class TranscendenceMaterialItemCon : public View {
 public:
  Child<ItemIcon_New> _TranscendenceMaterialIcon{this, "_TranscendenceMaterialIcon"};
  WIDGETS(_TranscendenceMaterialName, _TranscendenceMaterialCount, _ButtonImage)
  CLICKS(SelectItem)
  void SetItem(const ItemLiveData_New& item);
  void SetItem(int wanted, int reinforcement);  // an empty place
  void SelectItem();
  Vec2 ownSize() const override { return {264, 300}; }

 private:
  void count(bool filled);
};

// The work on one recipe: its first piece rises, the other two are given for it. Everything it shows follows from the
// recipe and the pieces in their places.
class TranscendenceItemCon : public View {
 public:
  static constexpr bool fillsItsPlace = true;
  Child<ItemIcon_New> _TranscendenceItemIcon{this, "_TranscendenceItemIcon"};
  WIDGETS(_TranscendenceItemName, _TranscendenceButton, _SuccessRateText, _CostText)
  WIDGETS(_MakeDelayLock, _MakeDelayCon, _MakeCancelButton, _MakeProgressGlow, _MakeProgressMask)
  WIDGETS(_MakeReadyEff, _MakeReadyEnergyEff, _MakeSuccessEff, _MakeFailEff)
  Child<TranscendenceMaterialCon> _TranscendenceMaterialCon{this, "_TranscendenceMaterialCon"};
  Children<TranscendenceMaterialItemCon> _TranscendenceMaterialItemCon{this, "_TranscendenceMaterialItemCon", 3};
  CLICKS(ClickTranscendenceButton, ClickTranscendenceCancel)

  void SetTranscendenceItem(int recipe);  // with empty places; 0: shows nothing
  void ClickItemSelect(const TranscendenceMaterialItemCon& place);
  void ClickTranscendenceButton();
  void ClickTranscendenceCancel();              // nothing is sent
  void TranscendenceResultProcess(int result);  // its effect
  void conclude(bool made);                     // the places are free again; after a failure the first one stays
  void refresh();                               // the player has other things now
  void onDisabled() override { ClickTranscendenceCancel(); }

 private:
  void draw();
  bool ready() const;
  Routine work();
  void rest();
  int recipe_ = 0;
  std::array<uint64_t, 3> placed_{};
  enum class Work { None, Runs, Answered } work_ = Work::None;
  Tween bar_;
  RoutineHandle working_;
};
