#pragma once

#include "engine/scene/Component.h"

#include <cstddef>
#include <vector>

namespace rooftop {

// The running components that have one of the hooks that come by themselves, in the order in which they were
// enabled.
class HookList
{
public:
	// A component remembers where it stands in each list; `number` tells which one this is.
	explicit HookList(int number) : _number(number) {}

	void Add(Component& component);
	void Remove(Component& component);

	// Calls the hook of each and answers whether there was any. Those that are added meanwhile wait for the
	// next round; an error is logged, and the others go on.
	template<class Call>
	bool Run(Call call)
	{
		CloseGaps();
		const std::size_t end = _components.size();
		for (std::size_t next = 0; next < end;)
			next = RunUntilError(call, next, end);
		return end > 0;
	}

private:
	template<class Call>
	std::size_t RunUntilError(Call call, std::size_t next, std::size_t end)
	{
		Component* current = nullptr;
		try
		{
			while (next < end)
			{
				if ((current = _components[next++]))
					call(*current);
			}
		}
		catch (...)
		{
			current->LogError();
		}
		return next;
	}

	void CloseGaps();

	int _number;
	bool _hasGaps = false; // where components left, since a round may have been under way
	std::vector<Component*> _components;
};

} // namespace rooftop
