#pragma once

#include "studio/effects/EffectPoolableElement.h"
#include "studio/pools/AbstractPoolsManager.h"

namespace rooftop {

// Names an effect: the key of its pool.
using EffectSelector = PoolableElementId;

struct EffectContainer
{
	EffectSelector Tag;
	List<std::shared_ptr<const EffectPoolableElement>> Prefabs; // its variants

	DESCRIBED(EffectContainer)
};

// The resource "EffectsDictionary": all effects of the game.
struct EffectsDictionaryStorage
{
	rooftop::List<EffectContainer> List;

	DESCRIBED(EffectsDictionaryStorage)
};

// Hands out effects. They play and go back by themselves:
//
//     auto* hit = _effects.RetrieveElement<EffectPoolableElement>(EffectSelector("hitEffect"));
class EffectsPoolsManger : public AbstractPoolsManager
{
public:
	explicit EffectsPoolsManger(Container& container);
};

} // namespace rooftop
