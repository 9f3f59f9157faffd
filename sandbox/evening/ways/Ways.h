#pragma once
#include <functional>
#include <vector>

#include "sandbox/evening/Evening.h"

namespace sandbox {
class Player;
}

// What he does on purpose.
namespace ways {
constexpr const char* yes = "RightBtn Click_RightBtn Button_Confirm";  // to whatever he is asked
// What is free and bears one of these names, or calls one of these operations, with whatever value.
std::vector<Control*> called(const std::string& names);
// Presses one after another, as far as he comes: what is free, by its name or by what its tap calls.
void tap(Evening& his, const std::vector<const char*>& names);
void open(Evening& his, enum_UICon window, const std::vector<const char*>& taps);
void tapAround(Evening& his, int times);
void turnTo(Evening& his, int kind);  // a beast or townsman in his sight
void foundGuild(Evening& his);        // he must be in none
// The operator puts him where such a player is.
void arrange(Evening& his, const std::function<void(sandbox::Player& him)>& how);
void fell(sandbox::Player& him, int kind = 0);  // all beasts around fall by his hand, or those of one kind
// The server tells him something by itself.
template <class News>
void hears(Evening& his, const News& news) {
  arrange(his, [&](auto& him) { him.send(news); });
  his.rest(his.between(0.2f, 2));
}

// One that he takes now and then: it leads him where tapping at random seldom does, as a player gets there, and leaves
// him there. Each file here has its own:   const Way camp{"his camp", [](Evening& his) { … }};
class Way {
 public:
  using Go = void (*)(Evening& his);
  Way(const char* name, Go go, int often = 1);  // as often as so many others
  const char* const name;
  const Go go;
  static const std::vector<const Way*>& all();
};
}  // namespace ways
