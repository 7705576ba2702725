/*
 * Keeps a box that was opened in a scene open on later visits. SaveAndTell adds the Id of the box
 * to the saved list of its scene, and LootBoxInitializer reads the same list when the scene
 * starts. Both use OpenedHere, so they agree on the key. A box must have got its scene through
 * Initialize before it is saved, because that name is the key.
 */
#include "game/city/loot/SceneLootBox.h"

#include "base/container/Container.h"
#include "base/ids/DistrictId.h"
#include "engine/scene/SceneObject.h"
#include "game/analytics/IAnalytics.h"
#include "game/audio/GlobalAudioPlayer.h"
#include "game/audio/SoundKey.h"
#include "game/city/IDistrictIdProvider.h"
#include "metagame/rules/game/IGameStateStorage.h"
#include "metagame/rules/metrics/IGameMetricWriter.h"
#include "metagame/state/GameState.h"
#include "metagame/state/LootBoxProgressState.h"

#include <algorithm>

namespace rooftop {

DESCRIBE_DERIVED(SceneLootBox, BaseLootBoxObject)
DESCRIBE_DERIVED(LootBoxInitializer, Component, SceneId)

static List<int>& OpenedHere(SceneLootBox::OpenedBoxes& opened, const SceneId& scene)
{
	const std::string name(scene.View());
	// A scene without a list gets an empty one, so even a mere check adds an entry to the
	// progress.
	List<int>* boxes = opened.Find(name);
	return boxes ? *boxes : opened.Add(name, Empty);
}

void SceneLootBox::Construct(const IDistrictIdProvider& districts, IGameMetricWriter& metrics, IGameStateStorage& storage,
	IAnalytics& analytics)
{
	_districts = &districts;
	_metrics = &metrics;
	_storage = &storage;
	_analytics = &analytics;
}

void SceneLootBox::SaveAndTell(std::string_view event, const SoundKey& sound) const
{
	// The Id must be in the progress before Save, or this opening would be missing from what is
	// saved.
	OpenedHere(OpenedIn(*_storage->Get().LootBoxProgressState), _sceneId).Add(Id);
	_storage->Save();
	const DistrictId district = _districts->GetDistrictId(Object().Position());
	_analytics->LocationLootBoxOpened(event, Id, district);
	GlobalAudioPlayer::PlaySFX(sound);
	_metrics->WriteMetric(OpenLootBoxMetric{LootBoxType(), district});
}

void LootBoxInitializer::WhenStarted()
{
	LootBoxProgressState& progress = *_storage->Get().LootBoxProgressState;
	for (BaseLootBoxObject* box : Object().FindAllInChildren<BaseLootBoxObject>())
	{
		// A box that is off, by itself or through a parent, gets neither the scene nor the mark
		// here.
		if (!box->Object().IsActiveInHierarchy())
			continue;
		box->Initialize(SceneId);
		// Boxes of other kinds give null here. They have no list of opened Ids, so they only get
		// the scene.
		const auto* lasting = dynamic_cast<const SceneLootBox*>(box);
		if (lasting && std::ranges::count(OpenedHere(lasting->OpenedIn(progress), SceneId), box->Id))
			box->SetCollected();
	}
}

} // namespace rooftop
