#pragma once
#include "engine/media/Skeleton2D.h"
#include "engine/ui/View.h"

// The jar with a mind of its own: it chews what it is given, opens its mouth when it knows what may come of it, and
// then works. Its animations have the names of a skeleton that an artist may put in its place.
class GoblinJar : public View {
 public:
  WIDGETS(Jar_Light, Jar_Body, Jar_Lid)
  void rests() { play("0_closed"); }
  void chews(size_t materials);  // the last of so many
  void opens() { play("5_open_mouse"); }
  void works();
  bool hasWorked() const { return worked_; }  // since it began

  void onBuilt() override;
  void onAnimate(float seconds) override;
  Vec2 ownSize() const override { return {240, 280}; }

 private:
  void play(std::string_view animation);
  Ref<Skeleton2D> skeleton_;
  bool worked_ = false;
};
