#pragma once
#include <memory>
#include <string_view>
#include <vector>

class Evening;

// Others who play on his server. Whatever he does meanwhile, they come and go, invite him and send him away, write,
// give and fight (Others.cpp).
class Others {
 public:
  explicit Others(Evening& evening);
  ~Others();
  void frame();
  void let(std::string_view deed);  // whoever of them can does that now
  class Other;

 private:
  void act(Other& other, const struct Deed& deed);
  Evening& evening_;
  std::vector<std::unique_ptr<Other>> all_;
  double next_ = 0;  // when one of them does something
};
