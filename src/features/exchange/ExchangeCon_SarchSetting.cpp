#include "features/exchange/ExchangeCon_SarchSetting.h"

#include "features/exchange/UICon_Exchange.h"

namespace {
constexpr int highest = 20;
}

void ExchangeCon_SarchSetting::onBuilt() {
  for (RangeSlider* slider : {RangeSlider_Reinforement.get(), RangeSlider_Element.get()}) {
    slider->m_WholeNumbers = true;
    slider->MinValue(0);
    slider->MaxValue(highest);
    slider->onMinValueChanged.add([this](float) { showRanges(); });
    slider->onMaxValueChanged.add([this](float) { showRanges(); });
  }
  OptionReset();
}
void ExchangeCon_SarchSetting::Open() {
  UIManager::UIClose(enum_UICon::UICon_Item_Detail);  // it would lie over the panel
  Panel.show();
}
void ExchangeCon_SarchSetting::choose(Widgets& marks, int option) {
  for (size_t i = 0; i < marks.size(); ++i) marks[i].shown(int(i) == option);
}
void ExchangeCon_SarchSetting::OptionReset() {
  SetQulity(0), SetElement(0), SetSocket(0), SetUnique(0);
  for (RangeSlider* slider : {RangeSlider_Reinforement.get(), RangeSlider_Element.get()}) {
    slider->SetMaxValueWithoutNotify(slider->MaxValue());
    slider->SetMinValueWithoutNotify(slider->MinValue());
  }
  showRanges();
}
void ExchangeCon_SarchSetting::showRanges() {
  const auto range = [](const RangeSlider& its) {
    return fmt::format("{} ~ {}", int(its.CurMinValue()), int(its.CurMaxValue()));
  };
  Text_Reinforement = range(*RangeSlider_Reinforement);
  Text_Element = range(*RangeSlider_Element);
}
void ExchangeCon_SarchSetting::OptionApply() {
  constexpr int mostSockets = 3;
  const Sort order = applied_.SortType;
  applied_ = chosen_;
  applied_.SortType = order;
  applied_.MaxGemSlot = mostSockets;
  applied_.MinReinforce = int(RangeSlider_Reinforement->CurMinValue());
  applied_.MaxReinforce = int(RangeSlider_Reinforement->CurMaxValue());
  applied_.MinElementForcement = int(RangeSlider_Element->CurMinValue());
  applied_.MaxElementForcement = int(RangeSlider_Element->CurMaxValue());
  showSort();
  begin(Row_Sort.shown());
  above<UICon_Exchange>(*this).OptionApply();
}

void ExchangeCon_SarchSetting::sort(Sort first, Sort second) {
  applied_.SortType = applied_.SortType == first ? second : first;
  OptionApply();
}
void ExchangeCon_SarchSetting::ClickRemainTime() { sort(Sort::LowRemainTime, Sort::HighRemainTime); }
void ExchangeCon_SarchSetting::ClickEachPrice() { sort(Sort::LowEachPrice, Sort::HighEachPrice); }
void ExchangeCon_SarchSetting::ClickSumPrice() { sort(Sort::LowPrice, Sort::HighPrice); }
void ExchangeCon_SarchSetting::showSort() {
  constexpr std::pair<Sort, Sort> upAndDown[] = {{Sort::HighRemainTime, Sort::LowRemainTime},
                                                 {Sort::HighEachPrice, Sort::LowEachPrice},
                                                 {Sort::HighPrice, Sort::LowPrice}};
  for (size_t i = 0; i < Image_Sort.size(); ++i) {
    const auto [up, down] = upAndDown[i];
    const bool on = applied_.SortType == up || applied_.SortType == down;
    Image_Sort[i].color(on ? colors::white : Color{0.5f, 0.5f, 0.5f, 1});
    Image_Sort[i].object().localRotation = Quat::euler({0, 0, applied_.SortType == down ? 180.f : 0.f});
  }
}

void ExchangeCon_SarchSetting::apply(CP_Trade_Process& question) const {
  const auto byte = [](int value) { return uint8_t(std::clamp(value, 0, 255)); };
  question.m_byQuaility = byte(applied_.Qulity);
  question.m_byElementType = byte(applied_.Element);
  question.m_byElementEnchantMin = byte(applied_.MinElementForcement);
  question.m_byElementEnchantMax = byte(applied_.MaxElementForcement);
  question.m_byEnchantMin = byte(applied_.MinReinforce);
  question.m_byEnchantMax = byte(applied_.MaxReinforce);
  question.m_bySoketCountMin = byte(applied_.MinGemSlot);
  question.m_bySoketCountMax = byte(applied_.MaxGemSlot);
  question.m_byIdentity_1 = byte(applied_.UniqueNum);
  question.m_bySort = byte(int(applied_.SortType));
}
bool ExchangeCon_SarchSetting::narrows() const {
  const auto part = [](int least, int most) { return least > 0 || (most > 0 && most < highest); };
  return applied_.Qulity || applied_.Element || applied_.MinGemSlot || applied_.UniqueNum ||
         part(applied_.MinReinforce, applied_.MaxReinforce) ||
         part(applied_.MinElementForcement, applied_.MaxElementForcement);
}
void ExchangeCon_SarchSetting::begin(bool listings) {
  Close();
  show();
  Row_Sort.shown(listings);
  UIManager::SetTextColor(narrows() ? enum_TextColor::Yellow : enum_TextColor::White, ButtonSet_SettiongOpen);
}
