#pragma once

#include "base/container/Hooks.h"
#include "base/events/Subscription.h"
#include "engine/flow/Flows.h"
#include "studio/time/SlowMotion.h"
#include "ui/battle/squad/HeroSquadViewModel.h"

#include <string_view>
#include <vector>

namespace rooftop {

class IAssetDatabase;
class ICharacterProvider;
class IConfigProviderService;
class IGameSettingsConfiguration;
class IHeroSquadMember;
class IHeroSwitchAnalyticsService;
class IHeroesSquadService;
class IInputManager;
class IPlayerProvider;
class IReviveCharacterRequest;
class IUnitsDatabase;
class IWindowModelsFactory;
enum class ButtonState;
struct BattleScreenViewModel;
struct CharacterId;

// Fills the spinner of heroes on the battle screen, and switches to whom the player chooses there or by the keys "Hero1"
// to "Hero6".
class HeroSquadViewMediator final : public IInitialize
{
public:
	HeroSquadViewMediator(IHeroesSquadService& squad, const IConfigProviderService& configs, const IAssetDatabase& assets,
		const IUnitsDatabase& units, IWindowModelsFactory& windows, const IPlayerProvider& players,
		const ICharacterProvider& characters, IReviveCharacterRequest& revive, IInputManager& input,
		const IGameSettingsConfiguration& settings, IHeroSwitchAnalyticsService& analytics);

	void Initialize() override;

	// Called when the battle screen is enabled and disabled.
	void Enable();
	void Disable();

	bool CanSwitch() const; // not in a film

private:
	using Member = std::shared_ptr<IHeroSquadMember>;
	using SpinnerModel = std::shared_ptr<HeroSquadMemberSpinnerViewModel>;

	// A hero in the spinner. The same hero may have several entries.
	struct Entry
	{
		Member Hero;
		SpinnerModel Model;
		Subscription Health;
		Subscription Select;
	};

	Flow<> FollowSquad();
	void AddMember(const Member& member);
	void AddEntry(const Member& member);
	void RemoveMember(const Member& member);
	void SwitchSpinner();

	void ShowSelected();
	void ShowSelected(const CharacterId& characterId);
	void ScrollToSelected();

	void TrySelect(const SpinnerModel& entry, HeroSquadMemberSelectType selectType);
	void TrySelect(const CharacterId& characterId);
	void TryRevive(const CharacterId& characterId);
	void InterruptSkill() const;
	void HandleInputEvent(std::string_view action, ButtonState state);

	void SlowDown();
	void SpeedUp();

	IHeroesSquadService& _squad;
	const IConfigProviderService& _configs;
	const IAssetDatabase& _assets;
	const IUnitsDatabase& _units;
	const IPlayerProvider& _players;
	const ICharacterProvider& _characters;
	IReviveCharacterRequest& _revive;
	IInputManager& _input;
	const IGameSettingsConfiguration& _settings;
	IHeroSwitchAnalyticsService& _analytics;

	std::shared_ptr<BattleScreenViewModel> _screen;
	HeroSquadViewModel& _spinner;
	std::vector<Entry> _entries;
	SpinnerModel _planned; // asked for, and about to be the played one
	bool _isEnabled = false;
	bool _isVisible = true;
	SlowMotion _slowMotion;
	Subscription _heldSpinner;
	std::vector<Subscription> _listeners;
	Subscription _buttons;
	Flows _flows;
};

} // namespace rooftop
