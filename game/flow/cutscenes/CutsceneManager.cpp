/*
 * Prepares, plays, skips and destroys cutscenes, at most one for each asset id. PrepareCutscene
 * comes first: it makes an inactive object and keeps it in `_cutscenes` with the subscriptions
 * that pass its events on. PlayCutscene switches the object on and waits for its end. The entry
 * stays after that, until the same id is prepared again or all cutscenes are destroyed.
 */
#include "game/flow/cutscenes/CutsceneManager.h"

#include "engine/flow/Waits.h"
#include "engine/scene/Scenes.h"
#include "game/camera/ICameraManager.h"
#include "game/core/IAssetDatabase.h"
#include "game/core/TryTo.h"
#include "game/flow/ICutscene.h"
#include "game/movement/IUnitInput.h"
#include "game/units/IPlayerProvider.h"
#include "game/units/IUnit.h"

namespace rooftop {

SceneObject* CutsceneManager::FindCutsceneObject(const GameObjectAssetId& cutsceneId) const
{
	// The answer is null if nothing was prepared under this id, and also if the object is gone
	// while its entry remains.
	const auto* prepared = _cutscenes.Find(cutsceneId);
	return prepared ? (*prepared)->Object.Get() : nullptr;
}

ICutscene* CutsceneManager::FindCutscene(const GameObjectAssetId& cutsceneId) const
{
	const SceneObject* object = FindCutsceneObject(cutsceneId);
	return object ? object->Find<ICutscene>() : nullptr;
}

void CutsceneManager::PrepareCutscene(const GameObjectAssetId& cutsceneId)
{
	// An earlier cutscene with this id completes and goes before the new one takes its entry.
	ForceDestroyCutscene(cutsceneId);
	SceneObject& object = Scenes::Current().Instantiate(
		*_assets.GetGameObject(cutsceneId), {.Services = &_services, .IsActive = false});
	const auto prepared = std::make_shared<Prepared>();
	prepared->Object = object;
	// Must be stored before FindCutscene, which looks in this map.
	_cutscenes[cutsceneId] = prepared;
	ICutscene& cutscene = *FindCutscene(cutsceneId);
	cutscene.Prepare(_services);
	// The camera is back in the game before the manager's own listeners hear of the end.
	prepared->Heard.push_back(cutscene.OnComplete.Subscribe([this] {
		_cameras.SetCamera(CameraType::Game);
		OnComplete.Tell();
	}));
	// The id is captured by value, because the parameter is a reference that may not outlast this
	// call.
	prepared->Heard.push_back(cutscene.OnSkip.Subscribe(
		[this, cutsceneId](double played, double duration) { OnSkip.Tell(cutsceneId, played, duration); }));
}

// Input comes back with whatever follows, such as a mission.
Flow<> CutsceneManager::PlayCutscene(GameObjectAssetId cutsceneId, CancellationToken cancellation)
{
	ICutscene* cutscene = FindCutscene(cutsceneId);
	if (!cutscene)
		throw InvalidOperationException("Cutscene does not exists or destroyed. Prepare it first.");
	// The end and a cancellation both succeed, so a cancelled wait ends without an error. It only
	// ends the wait: the cutscene itself isn't stopped.
	const CompletionSource<> end;
	const Subscription complete = cutscene->OnComplete.Subscribe([end] { end.Succeed(); });
	const Subscription cancel = cancellation.Register([end] { end.Succeed(); });
	IUnit* player = _players.Player();
	if (player)
		player->Input().EnableInput(false);
	FindCutsceneObject(cutsceneId)->SetActive(true);
	_cameras.SetCamera(CameraType::CutsceneCamera);
	// An error in Rebind skips Play, and OnStart is told only if both went through.
	const bool isPlaying = TryTo("play a cutscene", [&] {
		cutscene->Rebind();
		cutscene->Play();
	});
	if (isPlaying)
	{
		OnStart.Tell(cutsceneId);
		co_await end.Task();
		co_return;
	}
	// Somebody or something that the cutscene needs is missing. The game goes on without it.
	_cameras.SetCamera(CameraType::Game);
	if (player)
		player->Input().EnableInput(true);
	// The cutscene may be destroyed or replaced during this wait, so it is looked up again. Stop
	// then gives back what was rebound before the failure, and OnComplete is told although OnStart
	// wasn't.
	co_await NextUpdate();
	if (ICutscene* failed = FindCutscene(cutsceneId))
		failed->Stop();
}

void CutsceneManager::SkipCutscene(const GameObjectAssetId& cutsceneId)
{
	if (ICutscene* cutscene = FindCutscene(cutsceneId))
		cutscene->Skip();
}

void CutsceneManager::ForceDestroyCutscene(const GameObjectAssetId& cutsceneId)
{
	if (ICutscene* cutscene = FindCutscene(cutsceneId))
	{
		// Stop comes before Destroy, so that rebinders give things back while the cutscene's
		// object still exists.
		cutscene->Stop();
		FindCutsceneObject(cutsceneId)->Destroy();
	}
	// The entry goes even if its object was already gone.
	_cutscenes.Remove(cutsceneId);
}

// All cutscenes complete before the first one is destroyed.
void CutsceneManager::ForceDestroyAllCutscenes()
{
	// The ids are copied, because destroying a cutscene removes its entry and would upset a walk
	// over the map.
	std::vector<GameObjectAssetId> all;
	for (const auto& [id, prepared] : _cutscenes)
		all.push_back(id);
	for (const GameObjectAssetId& id : all)
		if (ICutscene* cutscene = FindCutscene(id))
			cutscene->Stop();
	// The cutscenes are stopped by now, so the Stop in here has nothing left to complete.
	for (const GameObjectAssetId& id : all)
		ForceDestroyCutscene(id);
}

} // namespace rooftop
