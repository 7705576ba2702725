/*
 * Declares the service through which the game changes the squad and its selected hero. It owns the
 * live squad, which is created at the first Initialize and pointed at the current saved state by
 * later ones. The selection itself isn't stored here; only the hero before the last switch and the
 * hero to return to after a lending are.
 */
#pragma once

#include "metagame/rules/game/IKeepRecords.h"
#include "metagame/rules/heroes/IHeroesSquadService.h"

namespace rooftop {

class HeroSquad;
class ICharacterService;
class ICharacterSkillConfiguration;
class IGameStateStorage;
class IHeroSquadConfiguration;
class IPlayerHealth;
class ISkillEnergySettings;
class ISkillSetProvider;

class HeroSquadService final : public IHeroesSquadService, public IKeepRecords
{
public:
	HeroSquadService(IGameStateStorage& storage, const IHeroSquadConfiguration& configuration,
		ICharacterService& heroes, const ICharacterSkillConfiguration& skills, const ISkillSetProvider& skillSet,
		const ISkillEnergySettings& energySettings, IPlayerHealth& playerHealth);
	~HeroSquadService() override;

	void Initialize() override;
	bool IsInitialized() const override { return _squad != nullptr; }

	const List<std::string>& AvailableToInterruptFamilies() const override;
	const Collection<std::shared_ptr<IHeroSquadMember>>& Members() const override;
	// Throws before Initialize instead of returning false; IsInitialized can be asked at that
	// stage.
	bool HasSelectedMember() const override { return FindSelectedMember(); }
	IHeroSquadMember& SelectedMember() const override;
	CharacterId PreviousCharacterId() const override { return _previousCharacterId; }
	bool HasTemporaryCharacter() const override;
	// Also raised when a lending ends, even if the hero returned to was selected all along.
	const Event<CharacterId>& CharacterSelected() const override { return _characterSelected; }

	UpdateSquadResponse TryAddMember(CharacterId characterId) override;
	UpdateSquadResponse TryAddTemporaryMember(CharacterId characterId) override;
	UpdateSquadResponse TryRemoveMember(CharacterId characterId) override;
	SelectSquadHeroResponse TrySelectMember(CharacterId characterId) override;
	SelectSquadHeroResponse TrySelectFirstAliveMember() override;

	void RestoreMemberHealth(CharacterId characterId) override;
	void RestoreSquadHealth() override;
	void ReceiveSkillEnergy(int amount) override;
	void SetSelectedMemberHealth(float amount) override;
	void SpendSkillEnergy(int amount) override;
	void RemoveAllTemporary() override;

private:
	HeroSquad& Squad() const;
	IHeroSquadMember* FindSelectedMember() const;
	void Select(CharacterId characterId);

	IGameStateStorage& _storage;
	const IHeroSquadConfiguration& _configuration;
	ICharacterService& _heroes;
	const ICharacterSkillConfiguration& _skills;
	const ISkillSetProvider& _skillSet;
	const ISkillEnergySettings& _energySettings;
	IPlayerHealth& _playerHealth;
	std::unique_ptr<HeroSquad> _squad; // from `Initialize` on
	// Read from the saved state by Initialize, then updated only by TrySelectMember; ending a
	// lending leaves it as it is.
	CharacterId _previousCharacterId;
	// Meaningful only while a hero is lent.
	CharacterId _heroBeforeLending;
	Event<CharacterId> _characterSelected;
};

} // namespace rooftop
