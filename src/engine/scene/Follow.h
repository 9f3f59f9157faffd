#pragma once
#include "engine/base/Listeners.h"
#include "engine/scene/SceneObject.h"

// What a component shows may change at any time. It says once what it does then, in onBuilt(), or in onAttached() when
// it isn't a view, and never has to stop; the news must outlive it.
//   follow(*this, relics::changed, [this] { draw(); });      // while it shows
//   followAlways(*this, cave::changed, [this] { draw(); });  // hidden, too: it may come up then
template <class... News>
class Follower : public Component {
 public:
  using Heard = std::function<void(const News&...)>;
  Follower(Listeners<News...>& news, Heard heard, bool always)
      : news_(news), heard_(std::move(heard)), always_(always) {}
  void onAttached() override { begin(always_); }
  void onEnabled() override { begin(!always_); }
  void onDisabled() override { stop(!always_); }
  void onDestroyed() override { stop(always_); }

 private:
  void begin(bool now) {
    if (now) number_ = news_.add(heard_);
  }
  void stop(bool now) {
    if (now) news_.stop(number_);
  }
  Listeners<News...>& news_;
  const Heard heard_;
  const bool always_;
  int number_ = 0;
};

template <class... News>
void follow(const Component& who, Listeners<News...>& news, typename Follower<News...>::Heard heard) {
  who.object().add<Follower<News...>>(news, std::move(heard), false);
}
template <class... News>
void followAlways(const Component& who, Listeners<News...>& news, typename Follower<News...>::Heard heard) {
  who.object().add<Follower<News...>>(news, std::move(heard), true);
}
