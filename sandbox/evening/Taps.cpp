// What his taps ask for.
#include "engine/InputState.h"
#include "engine/scene/Scenes.h"
#include "engine/ui/Control.h"
#include "engine/ui/Pointer.h"
#include "engine/ui/Taps.h"
#include "features/draws/Draws.h"
#include "sandbox/evening/Eyes.h"
#include "ui/framework/ListItem.h"

namespace {
constexpr double seesAfter = 0.23, carriedOutWithin = 0.15;  // seconds: the game takes 0.3, to the frame

// It buys, sells, takes, throws away, learns, accepts or refuses.
bool matters(const Asked& one) {
  // His orders. He may try five times at once, drink as often, and take one thing after another: from the ground, his
  // letters, his purchases or the monster book.
  static constexpr std::string_view harmless[] = {"SM_GM_MSG",
                                                  "SM_GYEONGMAEK",
                                                  "SM_ITEM_USE",
                                                  "SM_FIELD_ITEM_PICKUP",
                                                  "SM_MAIL",
                                                  "SM_CASHSHOPLOCKER_OUT",
                                                  "SM_MONSTER_DOGAM_REWARD"};
  if (std::ranges::count(harmless, one.name)) return false;
  static constexpr std::string_view answers[] = {"SM_PARTY", "SM_MUNPA", "SM_FRIEND", "SM_QUEST_PROCESS",
                                                 "SM_RESURRECTION"};
  return one.changed || one.coins > 0 || one.diamonds > 0 || one.silver > 0 || std::ranges::count(answers, one.name);
}

// He has chosen several draws: the next one is bought by itself.
bool isNextDraw(const Asked& one) { return one.name == "SM_BUYCASHSHOP" && draws::run.left < draws::run.all; }

// Through these he sees what lies behind them.
SceneObject* shownAt(Vec2 place) {
  static const std::set<std::string_view> clear{"UIOpen_Lock", "TransparentScreen",          "UILoading",
                                                "_Fade_Image", "FadeInOutImage4_BackGround", "ReConnectLoading"};
  SceneObject* const first = Pointer::under(place).get();
  if (!first || !clear.contains(first->name)) return first;
  first->control->touchable = false;
  SceneObject* const behind = shownAt(place);
  first->control->touchable = true;
  return behind;
}

// What he would press there: its words, in a list with those and the pictures of its row.
struct Thing {
  std::string name = "the field";
  std::vector<std::string> looks;
};
Thing thingAt(Vec2 place) {
  static constexpr std::string_view marks[] = {"E", "N", "장착", "해제", "사용"};  // what the next tap does to an item
  const auto acts = [](const SceneObject& one) {
    return one.control && (one.control->kind != Control::Kind::Plain || !one.control->clicks.empty());
  };
  SceneObject* button = shownAt(place);
  while (button && !acts(*button)) button = button->parent();
  if (!button) return {};
  Thing its{button->name, {}};
  if (its.name.starts_with("Slot")) return its;  // what is used up gives way to the next
  for (const ClickEvent::Listener& one : button->control->clicks.fixed) its.name += " " + one.operation;
  const Ref<ListItem> row = button->getAbove<ListItem>();
  for (const Control* one : (row ? row->object() : *button).allBelow<Control>(false)) {
    std::string words = one->text;
    std::erase_if(words, [](char c) { return c >= '0' && c <= '9'; });  // time passes
    if (std::ranges::count(marks, words)) words.clear();
    if (row) words += one->spriteName;
    if (!words.empty()) its.looks.push_back(words);
  }
  return its;
}
// More may be said of it now.
bool isStill(const Thing& now, const Thing& before) {
  return now.name == before.name &&
         std::ranges::all_of(before.looks, [&](const std::string& one) { return std::ranges::count(now.looks, one); });
}

// His tap does what stood there when he could still see it.
class Seen : public Eye {
 public:
  using Eye::Eye;
  void sees(Vec2 place) override {
    isUnseen_ = false;
    place_ = place, meant_ = its_ = thingAt(place), before_ = {}, since_ = -seesAfter;
    until_ = evening.time + 1;
    awaitsWindow_ = evening.time < opened_ + 2;
    isComing_ = true;
  }
  void frame() override {
    if (InputState::wentDown(Key::Back)) isUnseen_ = false;  // it refuses, too
    if (evening.time > until_) return;
    Thing now = thingAt(place_);
    if (isComing_ && evening.time < lifted_ + carriedOutWithin) meant_ = now;  // what his last tap has opened
    if (!isStill(now, its_)) {
      before_ = its_, since_ = evening.time;
    }
    its_ = std::move(now);
  }
  void touches(Vec2 place) override {
    if (!(place == place_)) sees(place);
    isComing_ = false;
    const double stood = evening.time - since_;
    const auto asks = [](const Thing& one) {
      return one.name.starts_with("RightBtn") || one.name.starts_with("_Text_RightBtn");
    };
    const bool isAsked = asks(its_) && !asks(before_);  // by what he has just tapped: he may answer at once
    const bool isOnField = its_.name == Thing().name;   // where people walk
    const bool hasWalkedOn = meant_.name == "Button_Icon ClickIcon";  // whoever bears it over his head
    const bool isSaid = its_.name.starts_with("_Button_Next_Talk");   // a short line that he misses costs nothing
    isUnseen_ = stood < seesAfter && !awaitsWindow_ && !isAsked && !isOnField && !hasWalkedOn && !isSaid &&
                !isStill(its_, meant_) &&
                !Taps::isUnseen(place);  // the game doesn't take it: what is asked for now isn't his
    told_ = fmt::format("{}, where {:.2f} s before {} lay", its_.name, stood, before_.name);
    lifted_ = -1, until_ = evening.time + 2;
  }
  void lifts() override { lifted_ = evening.time, until_ = lifted_ + 1; }
  void asks(const Asked& one) override {
    if (one.name == "SM_UI_OPEN") opened_ = evening.time;
    // Who is busy refuses invitations without a tap.
    const bool isByItself = isNextDraw(one) || (one.name == "SM_PARTY" && !told_.starts_with("Button_Type1"));
    if (isUnseen_ && evening.time < lifted_ + carriedOutWithin && matters(one) && !isByItself)
      evening.fault("he asks unseen for " + one.name + " by " + told_);
  }

 private:
  Vec2 place_;
  Thing meant_, its_, before_;
  std::string told_;
  double since_ = 0, lifted_ = 0, until_ = 0;
  double opened_ = -2;  // a window that he has asked for takes his next tap at once, unless that meant its button
  bool isUnseen_ = false, awaitsWindow_ = false;
  bool isComing_ = false;  // his finger, to what he has seen
};

// Nothing is asked for again while its first answer is awaited.
class Once : public Eye {
 public:
  using Eye::Eye;
  void frame() override {
    const bool isAnswered = evening.late == 0;  // by now
    std::erase_if(awaited_, [&](const auto& one) { return isAnswered || one.second < evening.time; });
  }
  void asks(const Asked& one) override {
    if (!matters(one) || one.name == "SM_PARTY") return;  // whom he has refused may have asked again
    if (one.name == "SM_FORTUNE") return;                 // it goes on by itself
    const auto [first, isNew] = awaited_.emplace(one.name + one.content, evening.time + evening.late);
    if (!isNew) evening.fault("he asks twice for " + one.name);
  }

 private:
  std::map<std::string, double> awaited_;  // and until when
};

// What he pays stood on the screen before his finger came down, or a few taps earlier: a question may follow another.
class Prices : public Eye {
 public:
  using Eye::Eye;
  void sees(Vec2) override {
    shown_.clear(), note();
    for (const int64_t one : std::exchange(reads_, {})) read_[one] = evening.time;
    std::erase_if(read_, [this](const auto& one) { return one.second + remembers < evening.time; });
    isComing_ = true;
  }
  void frame() override {
    if (isComing_ && evening.time < lifted_ + carriedOutWithin) shown_.clear(), note();  // his last tap has opened it
    const bool isDown = lifted_ < 0 && !shown_.empty(), isBetweenTaps = evening.time < lifted_ + 1;
    if ((isComing_ || isDown || isBetweenTaps) && evening.time > shown_.back().first + 0.06) note();
  }
  void touches(Vec2) override {
    isComing_ = false;
    while (shown_.size() > 1 && shown_[1].first + seesAfter <= evening.time) shown_.pop_front();
    note();
    lifted_ = -1;
  }
  void lifts() override { lifted_ = evening.time; }
  void asks(const Asked& one) override {
    if (shown_.empty() || evening.time > lifted_ + carriedOutWithin || isNextDraw(one) || one.name == "SM_GM_MSG")
      return;
    const auto hasRead = [&](int64_t price) { return shown_.front().second.contains(price) || read_.contains(price); };
    const auto isPart = [&](int64_t price) {  // of many pages the first ones are paid, and the others' price shows now
      return one.name.ends_with("_COMBINE") &&
             std::ranges::any_of(figures(), [&](int64_t others) { return hasRead(price + others); });
    };
    for (const int64_t price : {one.coins, one.diamonds, one.silver})
      if (price > 0 && !hasRead(price) && !isPart(price))
        evening.fault(fmt::format("he pays what he hasn't read, for {}: {}", one.name, price));
  }

 private:
  static constexpr double remembers = 10;  // seconds

  static std::set<int64_t> figures() {
    std::set<int64_t> figures;
    for (const Control* one : Scenes::all<Control>(false)) {
      int64_t figure = 0;
      bool isFigure = false;
      for (const char c : one->text + " ") {
        if (c >= '0' && c <= '9') {
          figure = std::min(figure, int64_t(1) << 50) * 10 + (c - '0'), isFigure = true;
        } else if (c != ',') {
          if (isFigure) figures.insert(figure);
          figure = 0, isFigure = false;
        }
      }
    }
    return figures;
  }
  void note() {
    std::set<int64_t> now = figures();
    reads_.insert(now.begin(), now.end());
    shown_.emplace_back(evening.time, std::move(now));
  }
  std::deque<std::pair<double, std::set<int64_t>>> shown_;  // figures, and since when
  std::set<int64_t> reads_;                                 // while he taps something
  std::map<int64_t, double> read_;                          // before that, and when
  double lifted_ = -1;
  bool isComing_ = false;
};
}  // namespace

std::unique_ptr<Eye> eyes::seen(Evening& evening) { return std::make_unique<Seen>(evening); }
std::unique_ptr<Eye> eyes::once(Evening& evening) { return std::make_unique<Once>(evening); }
std::unique_ptr<Eye> eyes::prices(Evening& evening) { return std::make_unique<Prices>(evening); }
