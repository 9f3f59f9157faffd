#pragma once
#include "features/training/Training.h"
#include "ui/framework/ListItem.h"
#include "ui/framework/UICon.h"

// What rows, panels and screens show of a training ground alike.
namespace training {
std::string scaleSprite(const Row& row);
std::string currencySprite(const Row& row);
std::string ownerName(const Listed& ground);  // or that it has none
std::string ownerMark(const Listed& ground);
bool hasOwner(const Listed& ground);          // whom everybody can see
std::string gradeText(const Listed& ground);
std::string priceText(const Listed& ground);
std::string statText(const Detail& ground, int stat);  // from 1: its grade's, and what the holder has added
std::string auctionDay(const Listed& ground);
}  // namespace training

template <class Base>
class GroundFace : public Base {
 public:
  WIDGETS(Image_TrainingCenter_Scale, Text_TrainingCenter_Name, Image_TrainingCenter_OwnerBangPa_Mark,
          Text_TrainingCenter_OwnerBangPa_Name, Text_TrainingCenter_Grade, Image_TrainingCenter_CostType,
          Text_TrainingCenter_Cost)

 protected:
  void showGround(const training::Row& row, const training::Listed& ground) {
    if (const std::string scale = training::scaleSprite(row); !scale.empty()) Image_TrainingCenter_Scale.sprite(scale);
    Text_TrainingCenter_Name = row.String_Training_Name;
    Image_TrainingCenter_OwnerBangPa_Mark.sprite(training::ownerMark(ground));
    Text_TrainingCenter_OwnerBangPa_Name = training::ownerName(ground);
    Text_TrainingCenter_Grade = training::gradeText(ground);
    Image_TrainingCenter_CostType.sprite(training::currencySprite(row));
    Text_TrainingCenter_Cost = training::priceText(ground);
  }
};

// What a ground trains.
template <class Base>
class GroundStats : public Base {
 public:
  WIDGETS(Text_TrainingCenter_Stat_Pow, Text_TrainingCenter_Stat_Con, Text_TrainingCenter_Stat_Agility,
          Text_TrainingCenter_Stat_Technic)

 protected:
  void showStats(const training::Detail& ground) {
    Text_TrainingCenter_Stat_Pow = training::statText(ground, 1);
    Text_TrainingCenter_Stat_Con = training::statText(ground, 2);
    Text_TrainingCenter_Stat_Agility = training::statText(ground, 3);
    Text_TrainingCenter_Stat_Technic = training::statText(ground, 4);
  }
};
