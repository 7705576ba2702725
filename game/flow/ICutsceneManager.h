#pragma once

#include "base/events/Event.h"
#include "base/ids/GameObjectAssetId.h"
#include "engine/flow/Cancellation.h"
#include "engine/flow/Flow.h"

namespace rooftop {

class ICutscene;
class SceneObject;

// Plays cutscenes: prepare one first, then play it.
class ICutsceneManager
{
public:
	virtual ~ICutsceneManager() = default;

	Event<GameObjectAssetId> OnStart;
	Event<> OnComplete;                               // told for every cutscene
	Event<GameObjectAssetId, double, double> OnSkip;  // seconds that were played, and all of them

	virtual SceneObject* FindCutsceneObject(const GameObjectAssetId& cutsceneId) const = 0; // null unless prepared
	virtual ICutscene* FindCutscene(const GameObjectAssetId& cutsceneId) const = 0;

	virtual void PrepareCutscene(const GameObjectAssetId& cutsceneId) = 0;
	virtual Flow<> PlayCutscene(GameObjectAssetId cutsceneId, CancellationToken cancellation = {}) = 0;
	virtual void SkipCutscene(const GameObjectAssetId& cutsceneId) = 0;
	virtual void ForceDestroyAllCutscenes() = 0;
};

} // namespace rooftop
