#pragma once
#include <algorithm>
#include <iterator>

// Small steps on short lists.
template <class List, class Value>
bool holds(const List& list, const Value& value) {
  return std::find(std::begin(list), std::end(list), value) != std::end(list);
}
template <class List>
void addOnce(List& list, const typename List::value_type& value) {
  if (!holds(list, value)) list.push_back(value);
}
template <class List>
void removeAll(List& list, const List& gone) {
  std::erase_if(list, [&](const auto& value) { return holds(gone, value); });
}
template <class Groups>
void dropEmpty(Groups& groups) {
  groups.eraseIf([](const auto&, const auto& list) { return list.empty(); });
}
