#pragma once
#include <cstdlib>
#include <cstring>

#include "engine/content/ContentPackage.h"
#include "engine/draw/Sprites.h"
#include "engine/services/Files.h"
#include "support/Client.h"

// Pictures of screens, to look at:  SNAPSHOTS=/tmp/x SHAPE=2340x1080 test_items --gtest_filter=*Pictures*
// An operator's atlas in that folder is used.
template <class Fixture>
struct PicturesOf : Fixture {
  void SetUp() override {
    const char* folder = std::getenv("SNAPSHOTS");
    if (!folder) GTEST_SKIP() << "nobody wants to look";
    folder_ = folder;
    if (const char* shape = std::getenv("SHAPE")) Screen::resize(std::atoi(shape), std::atoi(strchr(shape, 'x') + 1));
    const Package drawn = ContentPackage::open(Files::read(folder_ + "/sprite_atlas").value_or(""));
    for (const Asset& asset : drawn ? drawn->assets() : std::vector<Asset>{})
      if (asset.kind == "atlas") Sprites::addAtlas(asset.name, drawn);
    prepare();
  }
  virtual void prepare() = 0;  // what there is to see
  void save(const char* name) {
    this->frames(3);
    this->snapshot(folder_ + "/" + name + ".png");
  }

 private:
  std::string folder_;
};
