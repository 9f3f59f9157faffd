#include "features/draws/screen/ResultOpenPerformance.h"

#include "data/items/TextData_ItemInfo.h"

void ResultOpenPerformance::onBuilt() {
  _Animation = object().add<AnimationPlayer>();
  constexpr const char* opens = "ResultOpenPerformance";
  _Animation->clip(opens, 1.2f)
      .curve(opens, Curve::smooth(0, 0, 0.5f, 1), [this](float alpha) { _BackgroundImage.alpha(alpha); })
      .curve(opens, Curve({{0, 0.5f}, {0.5f, 1.08f}, {0.8f, 1}}),
             [this](float size) {
               _Picture.object().localScale = {size, size, 1};
             })
      .curve(opens, Curve::linear(0, 0, 0.3f, 1), [this](float alpha) { _Picture.alpha(alpha); })
      .curve(opens, Curve::smooth(0.7f, 0, 1.1f, 1), [this](float alpha) { _NameText.alpha(alpha); });
  _Animation->ended.add([this](const std::string&) { _CloseButton.show(); });
}
void ResultOpenPerformance::Open(const CardKind& kind, int piece) {
  _CloseButton.hide();
  if (const auto card = kind.card(piece)) {
    _Icon.sprite(card->icon);
    _NameText = card->name;
    _BackgroundImage.color(TextDataHolder::GetTextData_ItemInfo().GetItemColor(card->grade, true));
  }
  show();
  _Animation->play();
}
