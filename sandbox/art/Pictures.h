#pragma once
#include <functional>
#include <string>
#include <vector>

#include "data/items/ItemEnums.h"
#include "sandbox/art/Drawing.h"
#include "sandbox/content/SampleRows.h"

// The sample content's pictures: which drawing belongs to which name.
struct NamedPicture {
  std::string name;
  int size = 128;
  std::function<InkSheet(int size)> paint;
  std::vector<std::string> alsoNamed{};  // other names of the same picture
  float border = 0;                      // that keeps its size when the picture is stretched
  float wide = 1;                        // by its height, `size`
  int width() const { return int(float(size) * wide); }
};
using NamedPictures = std::vector<NamedPicture>;
void addOnce(NamedPictures& all, NamedPicture picture);  // rows share names, and "0" is none

// From the tables' rows, by kind and grade: a new row needs no picture of its own.
struct ItemLook {
  int kind = 0, grade = 1, special = 0, job = 0, index = 0;
  std::string name;
};
struct SkillLook {
  int job = 0, kind = 1, range = 1, grade = 1;  // a bit for each job; SkillType_New
  bool passive = false;
  std::vector<int> effects;  // Skill_Option_Vovadu
};
SkillLook skillLook(const SampleRow& skill);
InkSheet skillIcon(const SkillLook& skill, int size);

NamedPictures itemPictures(), abilityPictures(), signPictures(), screenPictures();
NamedPictures facePictures(), beastPictures(), transformPictures(), placePictures(), guildPictures(), framePictures(),
    encounterPictures(), talkPictures();
