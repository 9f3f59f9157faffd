#pragma once
#include "data/TableRow.h"

// A cell whose list fills the places of an array from the front; the others stay 0: r >> inPlaces(x.stats).
template <class T, size_t N>
struct PlacesColumn {
  std::array<T, N>& to;
};
template <class T, size_t N>
PlacesColumn<T, N> inPlaces(std::array<T, N>& to) {
  return {to};
}

template <class T, size_t N>
TableRow& operator>>(TableRow& r, PlacesColumn<T, N> column) {
  const std::vector<T> numbers = readNumbers<T>(r.take());
  if (numbers.size() > N) r.fail("the list is too long");
  std::copy(numbers.begin(), numbers.end(), column.to.begin());
  return r;
}
