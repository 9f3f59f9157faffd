#include "features/draws/older/ListItem_Gacha.h"

#include "data/items/TextData_ItemInfo.h"
#include "engine/base/Clock.h"
#include "engine/base/Random.h"
#include "features/draws/Shine.h"
#include "features/draws/older/UICon_Confirm_Gacha.h"
#include "ui/Helpers.h"
#include "world/sound/SoundService.h"

namespace {
constexpr double fRouleTimer = 2.5;  // until it gives way

struct Sway {
  float leans, hops, swells, pace;  // degrees and units aside, units, a part of its size; how fast
};
constexpr Sway sways[] = {{4, 0, 0, 1.6f}, {0, 5, 0, 1.8f},  {0, 0, 0.05f, 1.5f},                    // stones
                          {9, 0, 0, 3},    {0, 12, 0, 2.6f}, {4, 0, 0.1f, 2.4f},                     // rare ones
                          {7, 0, 0, 2.2f}, {0, 8, 0, 2},     {0, 0, 0.06f, 1.8f}, {5, 6, 0, 3.2f}};  // eggs
}  // namespace

void ListItem_Gacha::fill(const CardKind& kind, int piece) {
  kind_ = &kind;
  piece_ = piece;
  grade_ = kind.grade(piece);
  iNextIndex = 0;
  rares_ = kind.all();
  std::erase_if(rares_, [&](int one) { return kind.grade(one) < 3; });
  sways_ = size_t(isEgg() ? Random::between(6, 10) : isRare() ? Random::between(3, 6) : Random::below(3));
  swaysFrom_ = Random::between(0.0f, 6.0f);
  sKelEgg.shown(isEgg());
  sKelOrign.shown(!isEgg());
  GradeEffect.hide();
  Lid.show();
  rest();
  show();
}
void ListItem_Gacha::fade(float alpha) {
  Lid.alpha(alpha);
  Widget(*Image_Gacha->object().control).alpha(alpha);
}
void ListItem_Gacha::showPiece(int piece) {
  Image_Gacha->show(*kind_, piece);
  Image_Gacha->Text_Name.textColor(items().GetItemColor(kind_->grade(piece), false));
}
void ListItem_Gacha::rest() {
  held_ = -1;
  fade(1);
  Image_Gacha->hide();
  SetEffect(Idle);
}
// An egg doesn't tell beforehand what is in it.
void ListItem_Gacha::SetEffect(Stage stage) {
  Effect.shown(stage == Open ? grade_ > 0 : isRare() && !(stage == Idle && isEgg()));
  const Color color = stage < Cracks ? colors::white : items().GetItemColor(grade_, true);
  Effect.color(color);
  Particles& sparks = Effect.object().need<Particles>();
  sparks.color = color;
  sparks.rate = 5.0f * float(1 << stage);
}

// --- held

bool ListItem_Gacha::onPointerDown(PointerEvent&) {
  if (!isClosed() || !isRare()) return false;
  held_ = 0;
  GameMain::SoundEffect(isEgg() ? "EggPushing_01" : "GotchaPushing_01", false, true);
  return true;
}
void ListItem_Gacha::stir() {
  SceneObject& its = (isEgg() ? sKelEgg : sKelOrign).object();
  const Sway& sway = sways[sways_];
  const float swing = std::sin(swaysFrom_ + float(Clock::gameTime()) * sway.pace), size = 1 + sway.swells * swing;
  its.localRotation = Quat::euler({0, 0, sway.leans * swing});
  its.placement.position = {sway.leans * swing, sway.hops * std::fabs(swing)};
  its.localScale = {size, size, 1};
}
void ListItem_Gacha::onFrame() {
  if (isClosed()) stir();
  if (held_ < 0) return;
  const double before = std::exchange(held_, held_ + Clock::frameTime());
  const auto passes = [&](double time) { return before < time && held_ >= time; };
  if (passes(fRouleTimer / 2)) GameMain::SoundEffect("GotchaPushing_High_04", false, true);
  if (passes(fRouleTimer)) GameMain::SoundEffect("GotchaPushing_High_05", false, true);
  SetEffect(held_ >= fRouleTimer ? GivesWay : held_ >= fRouleTimer / 2 ? Cracks : Held);
  if (held_ > fRouleTimer - 0.5) fade(0.3f);
  if (!rares_.empty()) showPiece(rares_[iNextIndex++ % rares_.size()]);
}
bool ListItem_Gacha::onPointerUp(PointerEvent&) {
  if (held_ < 0) return false;
  const bool givesWay = held_ >= fRouleTimer;
  rest();
  if (givesWay) return OnBoxClick(), true;
  GameMain::SoundEffect("Gotcha_touchcancle_sound_01", false, true);
  return true;
}

// --- opened

void ListItem_Gacha::ClickBox() {
  if (!isRare()) OnBoxClick();
}
void ListItem_Gacha::OnBoxClick() {
  if (!isClosed()) return;
  held_ = -1;
  Lid.hide();
  SetEffect(Open);
  constexpr int mostWithLight = 5;
  shine(GradeEffect, items().GetItemColor(grade_, true), grade_);
  GradeEffect.shown(grade_ > 1 && grade_ <= mostWithLight);
  constexpr const char* rareSounds[] = {"Gotcha_AfterOpen_18", "Gotcha_AfterOpen_23", "Gotcha_AfterOpen_20",
                                        "Gotcha_AfterOpen_04"};
  GameMain::SoundEffect(isRare()  ? rareSounds[std::min(size_t(grade_ - 3), std::size(rareSounds) - 1)]
                        : isEgg() ? "Suho_Open_01"
                                  : "Gotcha_Open_06",
                        false, true);
  showPiece(piece_);
  start(AlphaChange());
  above<UICon_Confirm_Gacha>(*this).BoxOpenCount();
}
Routine ListItem_Gacha::AlphaChange() {
  const float step = isRare() ? 0.05f : 0.1f;
  for (float fAlpha = 0; fAlpha < 1; fAlpha += step) {
    fade(fAlpha);
    co_await seconds(0.1);
  }
  fade(1);
  Effect.hide();
}
