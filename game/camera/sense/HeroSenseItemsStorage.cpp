/*
 * Keeps a list of weak entries for the things near the hero, in which an entry may turn null at
 * any time, so each method copes with null ones.
 */
#include "game/camera/sense/HeroSenseItemsStorage.h"

#include <algorithm>

namespace rooftop {

bool HeroSenseItemsStorage::Has(HeroSenseObjectType type) const
{
	return std::ranges::any_of(
		_items, [type](const auto& item) { return item && item->IsActive() && item->ObjectType() == type; });
}

void HeroSenseItemsStorage::Add(IHeroSenseObject& item)
{
	// Vanished things are never removed by name, so their entries are dropped here, or the list
	// would grow with each of them.
	std::erase_if(_items, [](const auto& known) { return !known; });
	// Compares addresses, so two different objects with the same id both get in.
	if (std::ranges::find(_items, &item, &Ref<IHeroSenseObject>::Get) == _items.end())
		_items.emplace_back(item);
}

void HeroSenseItemsStorage::Remove(const IHeroSenseObject& item)
{
	std::erase_if(_items, [&item](const auto& known) { return known.Get() == &item; });
}

void HeroSenseItemsStorage::RemoveInactiveItems()
{
	std::erase_if(_items, [](const auto& item) { return !item || !item->IsActive(); });
}

} // namespace rooftop
