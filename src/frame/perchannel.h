// How exported functions take constants: by value for one channel, else as a pointer to one for each.
#pragma once

#include <type_traits>

namespace tzo {

template <class T, class L> using PerChannel = std::conditional_t<L::channels == 1, T, const T*>;

template <class T> const T* addressOf(const T& value) { return &value; }
template <class T> const T* addressOf(const T* const& values) { return values; }

} // namespace tzo
