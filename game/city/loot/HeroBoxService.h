/*
 * Keeps track of the hero boxes in the world and answers questions about them. After Initialize it
 * is driven by signals: loaded scenes, completed missions and obtained heroes lead into the
 * private methods, which share one map of spawned boxes. The services are held by reference, so
 * they have to outlive this one.
 */
#pragma once

#include "base/events/Subscription.h"
#include "base/ids/CharacterId.h"
#include "game/city/IHeroBoxService.h"
#include "game/signals/ISignalObservable.h"
#include "metagame/rules/game/INeedInitialize.h"

#include <string_view>
#include <unordered_map>
#include <vector>

namespace rooftop {

class HeroLootBox;
class IAnalytics;
class ICameraManager;
class ICampaignLevelProvider;
class ICharacterProvider;
class IHeroBoxConfiguration;
class IMissionInfo;
class IPlayerProvider;
class IUnit;
class Throwable;
struct IHeroBoxInfo;
struct Vector3;

// Puts a box for each hero whom the player lacks where the configuration says, and throws one out after a won fight.
class HeroBoxService final : public IHeroBoxService, public INeedInitialize
{
public:
	HeroBoxService(const IPlayerProvider& players, ISignalObservable& signals, const ICampaignLevelProvider& levels,
		const ICharacterProvider& heroes, const IHeroBoxConfiguration& configuration, const ICameraManager& cameras,
		IAnalytics& analytics)
		: _players(players), _signals(signals), _levels(levels), _heroes(heroes), _configuration(configuration),
		  _cameras(cameras), _analytics(analytics) {}

	void Initialize() override;

	// Asks the configuration and not the scene, so it is true even if no box is out or the hero is
	// already obtained.
	bool IsCharacterAvailableInHeroBox(const CharacterId& characterId) const override;
	Ref<IHeroBox> FindHeroBox(const CharacterId& characterId) const override;

private:
	template<class Signal>
	void HearOfMissions();

	void TryPrePlace(std::string_view scene);
	void ThrowAfter(const IMissionInfo& mission);
	void Throw(const IHeroBoxInfo& info);
	Vector3 PlaceBefore(const IUnit& player, float distance) const;
	HeroLootBox* FindSpawned(const CharacterId& hero) const;
	void Release(const CharacterId& hero);
	void Keep(const CharacterId& hero, Throwable& box);
	void DestroyBoxOf(const CharacterId& hero);
	bool IsObtained(const CharacterId& hero) const;

	const IPlayerProvider& _players;
	ISignalObservable& _signals;
	const ICampaignLevelProvider& _levels;
	const ICharacterProvider& _heroes;
	const IHeroBoxConfiguration& _configuration;
	const ICameraManager& _cameras;
	IAnalytics& _analytics;
	// Holds one entry at most for each hero. It can outlast its box, so reads go through
	// FindSpawned.
	std::unordered_map<CharacterId, Ref<HeroLootBox>> _spawnedLootBoxes;
	// The handlers capture this. Declared last, the list is destroyed first, while the map they
	// use still exists.
	std::vector<Subscription> _listeners;
};

} // namespace rooftop
