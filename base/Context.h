#pragma once

#include <memory>
#include <vector>

namespace rooftop {

// What exists once a process: the log, the default random service, the running engine. A test makes a context of its
// own, and all of that is new until the context ends. Things are made on first use and destroyed in reverse order.
class Context
{
public:
	Context();
	~Context();
	Context(const Context&) = delete;

	static Context& Current();

	template<class T>
	T& Get()
	{
		static const std::size_t place = _placeCount++;
		if (place >= _things.size() || !_things[place]) [[unlikely]]
			Make<T>(place);
		return *static_cast<T*>(_things[place]);
	}

private:
	struct Thing
	{
		std::size_t Place;
		std::shared_ptr<void> Owner;
	};

	// Stands apart, since `Get` is asked hundreds of times a frame.
	template<class T>
	[[gnu::noinline]] void Make(std::size_t place)
	{
		if (place >= _things.size())
			_things.resize(place + 1);
		auto thing = std::make_shared<T>();
		_things[place] = thing.get();
		_owned.push_back({place, std::move(thing)});
	}

	static std::size_t _placeCount;

	std::vector<void*> _things;
	std::vector<Thing> _owned;
	Context* _outer;
};

} // namespace rooftop
