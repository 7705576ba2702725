/*
 * Declares the keeper of prepared cutscenes, found by asset id. Its services are borrowed and must
 * outlive it. An entry refers to the cutscene's object and holds the subscriptions to its events.
 */
#pragma once

#include "base/Ref.h"
#include "base/records/Map.h"
#include "engine/flow/CompletionSource.h"
#include "game/flow/ICutsceneManager.h"

namespace rooftop {

class Container;
class IAssetDatabase;
class ICameraManager;
class IPlayerProvider;

class CutsceneManager final : public ICutsceneManager
{
public:
	CutsceneManager(const IAssetDatabase& assets, ICameraManager& cameras, const IPlayerProvider& players, Container& services)
		: _assets(assets), _cameras(cameras), _players(players), _services(services) {}

	SceneObject* FindCutsceneObject(const GameObjectAssetId& cutsceneId) const override;
	ICutscene* FindCutscene(const GameObjectAssetId& cutsceneId) const override;

	void PrepareCutscene(const GameObjectAssetId& cutsceneId) override;
	// The id comes by value, because the flow goes on after the call. Without a prepared cutscene
	// it throws.
	Flow<> PlayCutscene(GameObjectAssetId cutsceneId, CancellationToken cancellation) override;
	void SkipCutscene(const GameObjectAssetId& cutsceneId) override;
	void ForceDestroyAllCutscenes() override;

private:
	struct Prepared
	{
		Ref<SceneObject> Object;
		// Kept here so that they last as long as the entry.
		std::vector<Subscription> Heard;
	};

	// Does no harm for an id that has no cutscene.
	void ForceDestroyCutscene(const GameObjectAssetId& cutsceneId);

	const IAssetDatabase& _assets;
	ICameraManager& _cameras;
	const IPlayerProvider& _players;
	// Goes to each new cutscene object and to its Prepare, from which the rebinders get it.
	Container& _services;
	Map<GameObjectAssetId, std::shared_ptr<Prepared>> _cutscenes;
};

} // namespace rooftop
