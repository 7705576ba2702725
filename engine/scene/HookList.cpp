/*
 * Keeps components in the order of joining, yet lets them leave during a round: each stores its
 * position plus 1, with 0 for absent, and leaving only blanks the entry.
 */
#include "engine/scene/HookList.h"

namespace rooftop {

void HookList::Add(Component& component)
{
	_components.push_back(&component);
	component._places[_number] = static_cast<std::uint32_t>(_components.size());
}

void HookList::Remove(Component& component)
{
	std::uint32_t& place = component._places[_number];
	if (place == 0)
		return;
	_components[place - 1] = nullptr;
	place = 0;
	_hasGaps = true;
}

void HookList::CloseGaps()
{
	if (!_hasGaps)
		return;
	_hasGaps = false;
	// Erasing keeps the order but shifts entries, so places are written anew: in {A, null, B}, B
	// goes from 3 to 2.
	std::erase(_components, nullptr);
	for (std::size_t i = 0; i < _components.size(); ++i)
		_components[i]->_places[_number] = static_cast<std::uint32_t>(i + 1);
}

} // namespace rooftop
