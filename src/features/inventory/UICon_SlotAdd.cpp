#include "features/inventory/UICon_SlotAdd.h"

#include "core/PlayerState.h"
#include "core/Wallet.h"
#include "features/inventory/Counter.h"
#include "ui/Helpers.h"

WINDOW(UICon_SlotAdd, UICon_SlotAdd, Small, UIHigh, 0)

namespace {
constexpr int step = 5, price = 20;  // slots; diamonds for each of them
}

void UICon_SlotAdd::Open(SlotsOf which) {
  UICon::Open();
  const bool storage = which == SlotsOf::Storage;
  const int limit = counter::mostSlots(which);
  which_ = which;
  now_ = storage ? GameMain::wherehouseCnt : GameMain::inventoryCnt;
  const int most = std::max(limit, now_) / step;
  _Slider_Slot.range(float(now_ / step), float(most), true);
  _Slider_Slot.setQuietly(0.f);
  _Text_CurSlot = now_;
  Text_MainInfo =
      tr(storage ? "UI.STORAGE.SLOT.ADD.MSG.1" : "UI.Slot.Add.Expand.Notice", {{"[Val]", std::to_string(limit)}});
  SlotAddSliderValueChange();
}

// The lowest step is what there is, also when that is no multiple of the step.
int UICon_SlotAdd::wanted() const { return std::max(int(_Slider_Slot.value()) * step, now_); }
int UICon_SlotAdd::cost() const { return (wanted() - now_) * price; }

void UICon_SlotAdd::SlotAddSliderValueChange() {
  _Text_WantSlot = wanted();
  _Text_SlotAddCost = cost();
  UIManager::SetTextColor(GameMain::rubies < cost() ? enum_TextColor::Red : enum_TextColor::White, _Text_SlotAddCost);
  usable(_Button_SlotAdd, wanted() != now_);
}
void UICon_SlotAdd::ClickSlotValue(int steps) { _Slider_Slot.value(_Slider_Slot.value() + float(steps)); }
void UICon_SlotAdd::ClickBuySlotAdd() {
  if (wanted() == now_) return;
  if (GameMain::rubies < cost()) return toast(tr("SYSTEM.ERROR.NotEnoughGoods"));
  NetworkMain::IncreaceInven(which_, wanted() - now_);
}
