/*
 * Works out each frame whether the player is inactive: nothing is held, and he is in free play or
 * the feature flag makes that unnecessary.
 */
#include "game/flow/freeplay/InactiveStatusProvider.h"

#include "engine/input/Input.h"
#include "game/flow/IFreePlayStatusProvider.h"
#include "metagame/config/features/GameFeaturesConfig.h"
#include "metagame/config/features/IGameFeaturesConfiguration.h"

namespace rooftop {

void InactiveStatusProvider::Tick()
{
	if (!_isInitialized)
		return;
	_isInactive.Set(!Input::Current().IsAnythingHeld()
		&& (_freePlay.IsFreePlay().Value() || _features.Get().IsInactiveDependsOnFreeplayDisabled));
}

} // namespace rooftop
