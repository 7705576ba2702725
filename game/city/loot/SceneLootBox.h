#pragma once

#include "base/ids/SceneId.h"
#include "game/city/BaseLootBoxObject.h"

#include <string_view>

namespace rooftop {

class IAnalytics;
class IDistrictIdProvider;
class IGameMetricWriter;
class IGameStateStorage;
struct LootBoxProgressState;
struct SoundKey;

// A loot box that stands in a scene below its `LootBoxInitializer`. Once opened, it stays so for good.
class SceneLootBox : public BaseLootBoxObject
{
public:
	using OpenedBoxes = Map<std::string, List<int>>; // by their scenes

	void Construct(const IDistrictIdProvider& districts, IGameMetricWriter& metrics, IGameStateStorage& storage,
		IAnalytics& analytics);

	void Initialize(const SceneId& sceneId) override { _sceneId = sceneId; }

	virtual OpenedBoxes& OpenedIn(LootBoxProgressState& progress) const = 0; // the opened boxes of its kind

	DESCRIBED(SceneLootBox)

protected:
	void SaveAndTell(std::string_view event, const SoundKey& sound) const;

private:
	const IDistrictIdProvider* _districts = nullptr;
	IGameMetricWriter* _metrics = nullptr;
	IGameStateStorage* _storage = nullptr;
	IAnalytics* _analytics = nullptr;
	SceneId _sceneId;
};

// Marks the boxes that the player has opened in earlier visits.
class LootBoxInitializer : public Component
{
public:
	rooftop::SceneId SceneId;

	void Construct(IGameStateStorage& storage) { _storage = &storage; }
	void WhenStarted() override; // only now, since boxes must have begun before they can be switched off

	DESCRIBED(LootBoxInitializer)

private:
	IGameStateStorage* _storage = nullptr;
};

} // namespace rooftop
