/*
 * Adds a PerformanceDependantRenderer to an effect when the pools create it, provided that a
 * renderer is found on or below it; other effects stay without one.
 */
#include "game/core/quality/EffectQuality.h"

#include "base/container/Container.h"
#include "engine/rendering/Renderer.h"
#include "engine/scene/SceneObject.h"
#include "game/core/quality/PerformanceDependants.h"
#include "studio/effects/EffectsPoolsManger.h"

namespace rooftop {

void EffectQuality::Initialize()
{
	_newEffects = _effects.OnCreateElement.Subscribe([this](SceneObject& effect) {
		if (effect.FindInChildren<Renderer>())
			effect.Add<PerformanceDependantRenderer>(&_services);
	});
}

} // namespace rooftop
