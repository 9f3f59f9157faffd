#pragma once
#include <memory>
#include <string>

#include "engine/base/Listeners.h"
#include "engine/base/Later.h"
#include "engine/base/MainThread.h"

// The services of the device and of others, each behind a narrow interface with a plain answer for a desktop.
//   Services::get<Identity>().signIn({Identity::Provider::Google});
// Another device, or a test, puts its own in the place. What a service answers comes on the main thread, in a later
// frame than the question.
namespace Services {
template <class Service>
std::unique_ptr<Service>& place() {
  static auto* one = new std::unique_ptr<Service>;
  return *one;
}
template <class Service>
Service& get() {
  if (!place<Service>()) place<Service>() = Service::plain();
  return *place<Service>();
}
template <class Service>
void use(std::unique_ptr<Service> other) {  // none: the plain one again
  place<Service>() = std::move(other);
}
}  // namespace Services

struct Answer {
  enum Outcome { Done, Cancelled, Failed } outcome = Done;
  std::string text;  // what was asked for, or why it failed
};

template <class T>
Later<T> inALaterFrame(T value) {
  Later<T> later;
  MainThread::post([later, value = std::move(value)] { later.finish(value); });
  return later;
}
