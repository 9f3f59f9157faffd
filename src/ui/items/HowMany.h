#pragma once
#include "core/ItemLiveData.h"
#include "core/Shops.h"
#include "engine/scene/Component.h"

// How many of an item? A slider, with what they cost and how full the bag is then:
//   askHowMany(*this, item, {.title = tr("UI.UICon.Item.Detail.Delete")}, HowMany::ofBag(unique, [=](int count) { …
//   }));
// The window has closed when the answer comes. Without an answer nothing comes.
struct HowMany {
  std::function<int()> most;  // below 0: the item is gone
  std::function<void(int count)> chosen;
  std::function<float(int count)> load;          // of the bag; 1: full
  std::function<int()> wise = {};                // where the button for all stops first; none: at the most
  std::function<int64_t(int count)> price = {};  // none: no such line
  Sprite money = {};                             // its picture; none: coins

  // What leaves the bag, or comes out of the storage, beside so much weight that goes the same way.
  static HowMany ofBag(uint64_t unique, std::function<void(int count)> chosen, int otherWeight = 0);
  static HowMany ofStorage(uint64_t unique, std::function<void(int count)> chosen, int otherWeight = 0);
  // What a trader sells, beside what is bought with it.
  static HowMany ofShop(int product, std::function<void(int count)> chosen, const shop::Listed& others = {});
};
struct HowManyTexts {
  std::string title;
  int least = 1, start = 1;
  std::string button = {};  // none: the title again
};
void askHowMany(const Component& owner, const ItemLiveData_New& item, const HowManyTexts& texts, HowMany what);
//   askHowManyToBuy(*this, product, {.title = tr("UI.STORE.Buy")}, [=](int count) { … });
void askHowManyToBuy(const Component& owner, int product, const HowManyTexts& texts,
                     std::function<void(int count)> chosen, const shop::Listed& others = {});
