/*
 * Runs the squad during play: who belongs to it, who is played, and how health and skill energy
 * change. Initialize must come first, because the other calls reach the squad through Squad, which
 * throws until then. Membership and live values are in HeroSquad, whereas the selection belongs to
 * the hero service, and members ask that service whether they are selected. Changes to the saved
 * squad are followed by a save; lending a hero isn't saved here.
 */
#include "metagame/rules/heroes/HeroSquadService.h"

#include "base/Errors.h"
#include "base/maths/Saturate.h"
#include "metagame/config/heroes/IHeroSquadConfiguration.h"
#include "metagame/rules/game/IGameStateStorage.h"
#include "metagame/rules/heroes/Character.h"
#include "metagame/rules/heroes/HeroSquad.h"
#include "metagame/rules/heroes/ICharacterService.h"
#include "metagame/rules/heroes/IHeroSquadMember.h"
#include "metagame/rules/heroes/IPlayerHealth.h"
#include "metagame/rules/heroes/ISkillEnergySettings.h"
#include "metagame/state/CharacterSetState.h"
#include "metagame/state/GameState.h"

namespace rooftop {

namespace {

// Whoever watches a member may change the squad meanwhile.
void ForEach(const Collection<std::shared_ptr<IHeroSquadMember>>& members, auto act)
{
	// Reads the count anew each turn and uses an index, as a change to the collection could
	// invalidate iterators. The copied pointer keeps the member alive until `act` returns, even if
	// he is removed meanwhile.
	for (int i = 0; i < members.Count(); ++i)
		act(*std::shared_ptr(members[i]));
}

} // namespace

HeroSquadService::HeroSquadService(IGameStateStorage& storage, const IHeroSquadConfiguration& configuration,
	ICharacterService& heroes, const ICharacterSkillConfiguration& skills, const ISkillSetProvider& skillSet,
	const ISkillEnergySettings& energySettings, IPlayerHealth& playerHealth)
	: _storage(storage), _configuration(configuration), _heroes(heroes), _skills(skills),
	  _skillSet(skillSet), _energySettings(energySettings), _playerHealth(playerHealth)
{
}

// Defined here because the header only declares HeroSquad, and destroying the `unique_ptr` needs
// the complete type.
HeroSquadService::~HeroSquadService() = default;

void HeroSquadService::Initialize()
{
	GameState& state = _storage.Get();
	// An existing squad is kept and pointed at the new state, so references handed out by Members
	// stay valid.
	if (_squad)
		_squad->Follow(state.HeroesSquad.Share());
	else
		_squad = std::make_unique<HeroSquad>(state.HeroesSquad.Share(), _heroes, _skillSet, _skills);
	_previousCharacterId = state.CharacterSet->PreviousSelectedCharacter;
	if (!FindSelectedMember()) // the squad is empty, damaged, or whoever was selected is retired
		_squad->AddMember(_heroes.GetSelected()->Id());
}

const List<std::string>& HeroSquadService::AvailableToInterruptFamilies() const
{
	return _configuration.AvailableToInterruptFamilies();
}

const Collection<std::shared_ptr<IHeroSquadMember>>& HeroSquadService::Members() const
{
	return Squad().Members();
}

IHeroSquadMember& HeroSquadService::SelectedMember() const
{
	if (IHeroSquadMember* member = FindSelectedMember())
		return *member;
	throw InvalidOperationException("Selected member in hero squad not exist!");
}

bool HeroSquadService::HasTemporaryCharacter() const { return Squad().HasTemporaryCharacter(); }

UpdateSquadResponse HeroSquadService::TryAddMember(CharacterId characterId)
{
	// While a hero is lent, the shown members don't tell who is in the saved squad, so this check
	// is skipped and AddMember prevents a second record.
	if (!HasTemporaryCharacter() && Squad().FindMember(characterId))
		return UpdateSquadResponse::AlreadyAdded;
	if (!_heroes.CanSelect(characterId))
		return UpdateSquadResponse::CharacterLocked;
	Squad().AddMember(characterId);
	_storage.Save();
	return UpdateSquadResponse::Success;
}

UpdateSquadResponse HeroSquadService::TryAddTemporaryMember(CharacterId characterId)
{
	if (!_heroes.CanSelect(characterId))
		return UpdateSquadResponse::CharacterLocked;
	// Only the first lending notes the hero to return to; a second one would otherwise note the
	// hero lent before.
	if (!HasTemporaryCharacter())
		_heroBeforeLending = _heroes.GetSelected()->Id();
	Squad().AddTemporaryMember(characterId);
	return UpdateSquadResponse::Success;
}

UpdateSquadResponse HeroSquadService::TryRemoveMember(CharacterId characterId)
{
	// Counts shown members, so removal is also refused while a hero is lent, when only he is
	// shown.
	if (Members().Count() < 2)
		return UpdateSquadResponse::SquadCantBeEmpty;
	Squad().RemoveMember(characterId);
	_storage.Save();
	return UpdateSquadResponse::Success;
}

SelectSquadHeroResponse HeroSquadService::TrySelectMember(CharacterId characterId)
{
	std::shared_ptr<IHeroSquadMember> member = Squad().FindMember(characterId);
	if (!member)
		return SelectSquadHeroResponse::MemberNotExist;
	// Tested before the selection, so a selected hero without health gives Dead, not
	// AlreadySelected.
	if (member->HealthNormalized().Value() <= 0)
		return SelectSquadHeroResponse::Dead;
	if (member->IsSelected())
		return SelectSquadHeroResponse::AlreadySelected;
	// Must be read before Select, after which SelectedMember is the new hero.
	_previousCharacterId = SelectedMember().CharacterId();
	Select(characterId);
	return SelectSquadHeroResponse::Success;
}

SelectSquadHeroResponse HeroSquadService::TrySelectFirstAliveMember()
{
	// With healths 0, 0.4 and 1 the second member is tried. If he is already selected, the result
	// is AlreadySelected.
	for (const std::shared_ptr<IHeroSquadMember>& member : Members())
		if (member->HealthNormalized().Value() > 0)
			return TrySelectMember(member->CharacterId());
	return SelectSquadHeroResponse::SquadDead;
}

void HeroSquadService::RestoreMemberHealth(CharacterId characterId)
{
	if (std::shared_ptr<IHeroSquadMember> member = Squad().FindMember(characterId))
		member->HealthNormalized().Set(1);
}

void HeroSquadService::RestoreSquadHealth()
{
	ForEach(Members(), [](IHeroSquadMember& member) {
		// Raises health to 1 but never lowers it: 0.3 becomes 1, while 1.2 stays.
		member.HealthNormalized().Set(std::max(member.HealthNormalized().Value(), 1.0f));
	});
	_playerHealth.Restore();
	_storage.Save();
}

void HeroSquadService::ReceiveSkillEnergy(int amount)
{
	const float share = _configuration.SkillEnergyScale() * static_cast<float>(amount);
	ForEach(Members(), [&](IHeroSquadMember& member) {
		if (member.HealthNormalized().Value() <= 0)
			return;
		// With a scale of 0.5 and an amount of 10, the selected hero gains 10 and the others 5. At
		// 95 energy and a required amount of 100, the selected hero ends at 100, not 105.
		int gain = member.IsSelected() ? amount : SaturatedCast<int>(share);
		int energy = SaturatedAdd(member.SkillEnergy().Value(), gain);
		member.SkillEnergy().Set(std::max(0, std::min(energy, _energySettings.RequiredAmountForUse())));
	});
}

void HeroSquadService::SetSelectedMemberHealth(float amount)
{
	SelectedMember().HealthNormalized().Set(amount);
}

void HeroSquadService::SpendSkillEnergy(int amount)
{
	Property<int>& energy = SelectedMember().SkillEnergy();
	// Spending 50 of 30 leaves 0.
	energy.Set(std::max(0, SaturatedSubtract(energy.Value(), amount)));
}

void HeroSquadService::RemoveAllTemporary()
{
	if (!HasTemporaryCharacter())
		return;
	Squad().RemoveAllTemporaryMember();
	// Must follow the rebuild, since before it only the lent hero is shown and would be found.
	const bool canReturn = Squad().FindMember(_heroBeforeLending) != nullptr; // he may have left the squad since
	Select(canReturn ? _heroBeforeLending : SelectedMember().CharacterId());
}

HeroSquad& HeroSquadService::Squad() const
{
	if (!_squad)
		throw InvalidOperationException("The hero squad isn't initialized yet");
	return *_squad;
}

IHeroSquadMember* HeroSquadService::FindSelectedMember() const
{
	// Searches hidden members too: right after a lending, the selected hero may be hidden, and
	// TrySelectMember still needs him as the previous one.
	for (const std::shared_ptr<IHeroSquadMember>& member : Squad().AllHeroSquadMembers())
		if (member->IsSelected())
			return member.get();
	return nullptr;
}

void HeroSquadService::Select(CharacterId characterId)
{
	_heroes.Select(characterId);
	// Raised after the service has switched, so that listeners who ask for the selected hero get
	// the new one.
	_characterSelected.Raise(characterId);
}

} // namespace rooftop
