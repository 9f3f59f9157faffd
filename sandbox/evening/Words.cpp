// What he reads.
#include "engine/scene/Scenes.h"
#include "engine/ui/Control.h"
#include "sandbox/evening/Eyes.h"

namespace {
class Words : public Eye {
 public:
  using Eye::Eye;
  void frame() override {
    if (++frames_ % 10 == 0) read();
  }

 private:
  void read() {
    static constexpr std::string_view never[] = {"{0}", "{1}", "UI.", "SYSTEM.", "nan", "-2147483648", "4294967295"};
    for (const Control* one : Scenes::all<Control>(false))
      for (const std::string_view word : never)
        if (one->text.find(word) != std::string::npos) evening.fault("a text reads " + Evening::called(*one));
  }
  int frames_ = 0;
};
}  // namespace

std::unique_ptr<Eye> eyes::words(Evening& evening) { return std::make_unique<Words>(evening); }
