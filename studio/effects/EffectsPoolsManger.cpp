/*
 * Fills the pools once, at construction, from the effects dictionary. Variants of an effect are
 * added one by one under the same tag and the same "Pool." name, and an effect without prefabs
 * adds nothing.
 */
#include "studio/effects/EffectsPoolsManger.h"

#include "base/text/Format.h"
#include "engine/assets/Assets.h"
#include "engine/assets/ContentRule.h"
#include "engine/scene/SceneObject.h"

namespace rooftop {

DESCRIBE(EffectContainer, Tag, Prefabs)
RULE(EffectContainer, Tag, Defines("pool"))
DESCRIBE(EffectsDictionaryStorage, List)

EffectsPoolsManger::EffectsPoolsManger(Container& container) : AbstractPoolsManager(Placing::KeepWorld)
{
	const auto effects = Assets::Current().Get<EffectsDictionaryStorage>("EffectsDictionary");
	for (const EffectContainer& effect : effects->List)
		for (const auto& prefab : effect.Prefabs)
			AddElementPrefab(effect.Tag, prefab, Format("Pool.{0}", effect.Tag), &container);
}

} // namespace rooftop
