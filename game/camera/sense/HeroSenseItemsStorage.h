#pragma once

#include "base/Ref.h"
#include "game/camera/IHeroSenseObject.h"

#include <vector>

namespace rooftop {

// What is near the hero, in the order in which he came near it. Things that vanish inside of his reach never leave it, so
// what is gone doesn't count.
class HeroSenseItemsStorage
{
public:
	const std::vector<Ref<IHeroSenseObject>>& Items() const { return _items; }

	bool Has(HeroSenseObjectType type) const; // whether there is one that is still to be found
	bool HasEnemy() const { return Has(HeroSenseObjectType::Enemy); }

	void Add(IHeroSenseObject& item); // adds each object only once
	void Remove(const IHeroSenseObject& item);
	void RemoveInactiveItems();
	void Clear() { _items.clear(); }

private:
	std::vector<Ref<IHeroSenseObject>> _items;
};

} // namespace rooftop
