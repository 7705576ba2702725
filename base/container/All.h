/*
 * Shows several services as a sequence of `T&`, over pointers stored without their type. It owns
 * none of them, so they must outlive it.
 */
#pragma once

#include "base/container/Asker.h"

#include <vector>

namespace rooftop {

// Every service that is bound as T, in order of binding.
template<class T>
class All
{
public:
	class Iterator
	{
	public:
		// Points into the vector of its `All`, which must therefore outlive the loop.
		explicit Iterator(void* const* place) : _place(place) {}

		T& operator*() const { return *static_cast<T*>(*_place); }
		Iterator& operator++()
		{
			++_place;
			return *this;
		}
		friend bool operator==(const Iterator&, const Iterator&) = default;

	private:
		void* const* _place;
	};

	// Cast to `T*` before the type is lost: a base may lie at another address than the whole
	// object, and reading casts straight back to `T*`.
	template<class... Services>
		requires(std::is_convertible_v<Services*, T*> && ...)
	explicit All(Services&... services) : _services{static_cast<T*>(&services)...} {}
	explicit All(const Asker& asker) : _services(asker.FindAll(Wanted::Of<T>())) {}

	int Count() const { return static_cast<int>(_services.size()); }
	T& operator[](int index) const { return *static_cast<T*>(_services[index]); }
	Iterator begin() const { return Iterator(_services.data()); }
	Iterator end() const { return Iterator(_services.data() + _services.size()); }

private:
	std::vector<void*> _services;
};

} // namespace rooftop
