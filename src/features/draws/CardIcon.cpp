#include "features/draws/CardIcon.h"

#include "engine/base/TextUnits.h"
#include "ui/services/SimpleNamingCon.h"

std::string inShortLines(std::string_view name) {
  constexpr size_t longest = 7;
  std::u16string lines, line;
  const auto endLine = [&] {
    if (!line.empty()) lines += (lines.empty() ? u"" : u"\n") + std::exchange(line, {});
  };
  std::u16string rest = toU16(name);
  while (!rest.empty()) {
    const size_t blank = std::min(rest.find(u' '), rest.size());
    std::u16string word = rest.substr(0, blank);
    rest.erase(0, blank + 1);
    if (word.empty()) continue;
    if (!line.empty() && line.size() + 1 + word.size() > longest) endLine();
    if (word.size() > longest) {  // once: what is left stays together
      line = word.substr(0, longest);
      endLine();
      word.erase(0, longest);
    }
    line += (line.empty() ? u"" : u" ") + word;
  }
  endLine();
  return fromU16(lines);
}

void CardIcon::onBuilt() {
  const SceneObject* parent = object().parent();
  const bool inButton =
      parent && parent->control && (parent->control->kind == Control::Kind::Button || !parent->control->clicks.empty());
  Control& face = object().need<Control>();
  face.touchable = !inButton;
  if (!inButton && face.clicks.empty()) face.clicks.added.push_back([this] { ClickItemIcon(); });
}
void CardIcon::ClickItemIcon() {
  SimpleNamingCon* tag = SimpleNamingCon::get();
  if (!tag || piece == 0) return;
  if (kind_ == GachaType::SUHO) tag->ClickSuhoIcon(piece, object());
  if (kind_ == GachaType::TRANSFORM) tag->ClickTransformIcon(piece, object());
}

void CardIcon::show(const CardKind& kind, int which) {
  const auto card = kind.card(which);
  piece = card ? which : 0;
  kind_ = kind.type;
  object().setActive(card.has_value());
  if (!card) return;
  constexpr int special = 7;  // the frame of those outside the grades
  Image_GradeBg.sprite(fmt::format("{}_{:02}", kind.frames, card->grade != 0 ? card->grade : special));
  Image_Icon.sprite(card->icon);
  Text_Name = inShortLines(card->name);
}
