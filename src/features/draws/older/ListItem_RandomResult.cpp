#include "features/draws/older/ListItem_RandomResult.h"

#include "core/HudHooks.h"
#include "data/items/TextData_ItemInfo.h"
#include "engine/base/Random.h"
#include "features/draws/Shine.h"
#include "features/draws/older/RandomResultUIContainer.h"
#include "ui/Helpers.h"
#include "world/sound/SoundService.h"

void ListItem_RandomResult::onBuilt() {
  glow_ = object().add<AnimationPlayer>();
  glow_->clip("Glows", 1, {}, true).curve("Glows", Curve({{0, 0}, {0.33f, 1}, {1, 0}}), [this](float light) {
    SpecialObj.alpha(light);
  });
}
bool ListItem_RandomResult::isSpecial() const { return dealt_.type != RandomResult::Alchemy && card_.grade > 2; }
int ListItem_RandomResult::announcedAs() const {
  constexpr int combinedBeast = 10;
  const bool item = dealt_.kind->type == GachaType::ITEM;
  if (!card_.famous || dealt_.type == RandomResult::Alchemy) return 0;
  if (!item && (dealt_.type == RandomResult::Draw || dealt_.redraw || !isSpecial())) return 0;
  return dealt_.type == RandomResult::BeastCombine ? combinedBeast : dealt_.kind->announced;
}

void ListItem_RandomResult::SetCard(DealtCard dealt) {
  dealt_ = std::move(dealt);
  card_ = dealt_.kind->card(dealt_.piece).value_or(Card{});
  std::vector<int>& others = dealt_.others;
  const int places = std::min(int(others.size()), SlotReel::itemCount - 1);
  const int mine = places > 0 ? Random::below(places) : 0;
  myslot->SetSpriteOne(mine, card_.icon, card_.grade);
  for (int i = 0; i < places; ++i) {
    const auto one = others.begin() + (others.empty() ? 0 : Random::below(int(others.size())));
    const auto its = i == mine || one == others.end() ? std::nullopt : dealt_.kind->card(*one);
    if (!its) continue;
    myslot->SetSpriteOne(i, its->icon, its->grade);
    others.erase(one);
  }
  myslot->Init(SlotReel::itemCount - 1 - mine, [this] { OnReelEnds(); });
  CloseImage.show();
  Sign.color(isSpecial() ? colors::yellow : colors::white);
  OBBonus.shown(dealt_.bonus);
  SpecialObj.hide();
  Text_Name = "";
  Text_Name.hide();
  TextEff.hide();
  show();
}
void ListItem_RandomResult::ClickResult() {
  if (!isClosed()) return;
  CloseImage.hide();
  myslot->StartReel(isSpecial());
}
void ListItem_RandomResult::QuickOpen() {
  CloseImage.hide();
  myslot->DirectWinReel();
  OnReelEnds();
}
void ListItem_RandomResult::logFamous() const {
  constexpr int announced = 1;
  if (dealt_.kind->type == GachaType::ITEM) return Log::log("randomType : {} / {}", 0, announced);
  const auto its = dealt_.kind->type == GachaType::SUHO ? RandomResult::BeastCombine : RandomResult::StoneCombine;
  Log::log("randomType : {} / {} / {}", int(its), int(dealt_.type), announced);
}
void ListItem_RandomResult::OnReelEnds() {
  if (dealt_.type != RandomResult::Alchemy) {
    const Color color = items().GetItemColor(card_.grade, false);
    Text_Name = card_.name;
    Text_Name.textColor(color);
    Text_Name.show();
    TextEff.color(color);
    TextEff.show();
  }
  if (isSpecial()) {
    constexpr Color lights[] = {{1, 0, 0.4f, 1}, {1, 0, 0, 1}, {1, 0.2f, 0, 1}, {1, 1, 0, 1}};  // from the third grade
    const size_t light = size_t(card_.grade - 3);
    shine(SpecialObj, light < std::size(lights) ? lights[light] : colors::white, card_.grade);
    SpecialObj.show();
    glow_->play();
  }
  GameMain::SoundEffect(isSpecial() ? "Gotcha_AfterOpen_18" : "Gotcha_Open_06", false, true);
  if (card_.famous && dealt_.type != RandomResult::Alchemy) logFamous();
  if (const int as = announcedAs()) hud::announce(as, dealt_.piece, 0);
  above<RandomResultUIContainer>(*this).EachCardEnd();
}
