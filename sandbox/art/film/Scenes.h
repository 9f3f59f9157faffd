#pragma once
#include "sandbox/art/film/Actors.h"
#include "sandbox/art/film/Letters.h"
#include "sandbox/art/film/Scenery.h"

// The scenes of the opening. Each paints its moment, in seconds from its own beginning.
inline const FigureLook wanderer{.job = 1, .head = Head::StrawHat};

// The sun comes up behind the mountains, and somebody has walked all night.
class Dawn {
 public:
  Dawn();
  void paint(InkSheet& picture, float t) const;
  void land(InkSheet& picture, float t) const;  // without anybody

 private:
  void range(InkSheet& picture, const film::Layer& layer, float t, float part) const;
  film::Layer far_, middle_, near_, ledge_, mist_;
};

// Two blades, one blow.
class Duel {
 public:
  Duel();
  void paint(InkSheet& picture, float t) const;

 private:
  film::Layer hills_, field_, mist_;
};

// A stroke of the brush, and out of its ink the game's name and its world.
class Title {
 public:
  static constexpr float seconds = 5.6f;
  explicit Title(std::shared_ptr<const Dawn> dawn);
  void paint(InkSheet& picture, float t) const;

 private:
  void write(InkSheet& picture, float t) const;
  void stamp(InkSheet& picture, float t) const;
  void tell(InkSheet& picture, float t) const;

  std::shared_ptr<const Dawn> dawn_;
  Letters name_, motto_, mark_;
  std::vector<float> order_;  // of each pixel of the name: when the brush comes there, in letters
  std::vector<float> runs_;   // of each pixel: how late the ink runs there
  InkSheet paper_, seal_;
};
