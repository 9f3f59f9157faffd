#pragma once
#include <functional>
#include <utility>

// A value that belongs to the whole program but not for ever: the player's money lives as long as the character,
// the sign-in as long as the account. Declared in a feature's header, made once in its .cpp:
//   namespace GameMain { extern State<int> Rubies; }
//   State<int> GameMain::rubies = fresh;             // or starts(-1), freshPerAccount, freshPerRun
// A plain reference, so that `auto copy = Rubies`, std::max and ?: treat it as the value it is.
template <class T>
using State = T&;

enum class Life { Character, Account, Run };

// Gives every state of this life, and of the shorter ones, its first value again.
void resetStates(Life life);
void onReset(Life life, std::function<void()> reset);

template <class T>
T& makeState(T first, Life life) {
  T* value = new T(first);
  onReset(life, [value, first] { *value = first; });
  return *value;
}

struct Fresh {
  Life life = Life::Character;
  template <class T>
  operator T&() const {
    return makeState<T>(T{}, life);
  }
};
inline constexpr Fresh fresh, freshPerAccount{Life::Account}, freshPerRun{Life::Run};

template <class V>
struct Starts {
  V value;
  Life life;
  template <class T>
  operator T&() const {
    return makeState<T>(T(value), life);
  }
};
template <class V>
Starts<V> starts(V value, Life life = Life::Character) {
  return {std::move(value), life};
}
