/*
 * Declares the consumer that turns game metrics into skin progress, granted heroes and signals. It
 * keeps no progress between calls: that lives in the unlockers, whose set is fetched for each
 * metric. The collaborators are references and must outlive it.
 */
#pragma once

#include "base/ids/CharacterSkinId.h"
#include "metagame/rules/game/ISignalObserver.h"
#include "metagame/rules/metrics/IGameMetricConsumer.h"

namespace rooftop {

class ICharacterConfiguration;
class ICharacterProvider;
class ICharacterService;
class ICharacterSkinConfiguration;
class ICharacterSkinUnlockerSetProvider;
class IGameSettingsConfiguration;
class IGameStateStorage;

// What is done in play counts towards skins. A skin that can be bought from now on may bring its hero.
class CharacterSkinUnlockerMetricConsumer final : public IGameMetricConsumer
{
public:
	CharacterSkinUnlockerMetricConsumer(IGameStateStorage& storage, ISignalObserver& signals,
		const ICharacterSkinUnlockerSetProvider& unlockers, const ICharacterProvider& heroes,
		ICharacterService& heroService, const ICharacterConfiguration& heroConfiguration,
		const ICharacterSkinConfiguration& skins, const IGameSettingsConfiguration& settings)
		: _storage(storage), _signals(signals), _unlockers(unlockers), _heroes(heroes),
		  _heroService(heroService), _heroConfiguration(heroConfiguration), _skins(skins), _settings(settings) {}

	void ConsumeMetric(const IGameMetric& gameMetric) override;

private:
	// Called for each skin that has just become unlockable. It may do nothing, as the hero can be
	// there already or be ruled out by the settings.
	void GrantHero(CharacterSkinId skinId);

	IGameStateStorage& _storage;
	ISignalObserver& _signals;
	const ICharacterSkinUnlockerSetProvider& _unlockers;
	// Used to look a hero up by skin, while `_heroService` unlocks one and `_heroConfiguration`
	// tells whether it is configured.
	const ICharacterProvider& _heroes;
	ICharacterService& _heroService;
	const ICharacterConfiguration& _heroConfiguration;
	const ICharacterSkinConfiguration& _skins;
	const IGameSettingsConfiguration& _settings;
};

} // namespace rooftop
