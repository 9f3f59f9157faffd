#pragma once
#include <memory>
#include <vector>

class Evening;

// Others who play on his server. Whatever he does meanwhile, they come and go, invite him and send him away, write,
// give and fight (Others.cpp).
class Others {
 public:
  explicit Others(Evening& evening);
  ~Others();
  void frame();
  class Other;

 private:
  Evening& evening_;
  std::vector<std::unique_ptr<Other>> all_;
  double next_ = 0;  // when one of them does something
};
