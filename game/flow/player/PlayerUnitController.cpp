/*
 * Listens to the game's signals and keeps the player's unit in step with the squad. One group of
 * signals restores the squad's health; a newly selected hero or skin leads to RebuildCharacter,
 * which has the factory make a new unit at the old one's place and gives it the attributes saved
 * from the old one. The two ways there differ in what they save: a change of hero asks the
 * settings, a change of skin keeps everything but an excluded list.
 */
#include "game/flow/player/PlayerUnitController.h"

#include "base/events/SignalBus.h"
#include "base/maths/Quaternion.h"
#include "engine/scene/SceneObject.h"
#include "game/combat/ICombatManager.h"
#include "game/flow/IPlayerFactory.h"
#include "game/missions/EncounterStatus.h"
#include "game/movement/IUnitBody.h"
#include "game/signals/ArenaMissionSignals.h"
#include "game/signals/CampaignSignals.h"
#include "game/signals/EncounterSignals.h"
#include "game/signals/EventMissionSignals.h"
#include "game/signals/MissionSignals.h"
#include "game/units/IPlayerProvider.h"
#include "game/units/IUnit.h"
#include "game/units/IUnitAttributesState.h"
#include "game/units/IUnitState.h"
#include "game/units/IUnitStats.h"
#include "game/units/IsDead.h"
#include "game/units/UnitPreset.h"
#include "game/units/UnitSettings.h"
#include "metagame/rules/heroes/Character.h"
#include "metagame/rules/heroes/ICharacterProvider.h"
#include "metagame/rules/heroes/IHeroSquadMember.h"
#include "metagame/rules/heroes/IHeroesSquadService.h"
#include "metagame/rules/skins/SkinSignals.h"

#include <algorithm>

namespace rooftop {

void PlayerUnitController::Initialize()
{
	auto heal = [this] { _squad.RestoreSquadHealth(); };
	_subscriptions = {
		_game.Subscribe<CampaignMissionPreparedSignal>(heal),
		_game.Subscribe<CampCompletedSignal>(heal),
		_game.Subscribe<PortalMissionCompletedSignal>(heal),
		_game.Subscribe<ArenaMissionStartedSignal>(heal), // the first one follows a campaign's mission at once
		_game.Subscribe<ArenaMissionCompletedSignal>(heal),
		_game.Subscribe<EventMissionLevelCompletedSignal>(heal),
		_game.Subscribe<EncounterStatusChangedSignal>([heal](const EncounterStatusChangedSignal& signal) {
			// Other changes of status, such as those during the encounter, must not heal.
			if (signal.Status == EncounterStatus::Fail || signal.Status == EncounterStatus::Complete)
				heal();
		}),
		_game.Subscribe<CampaignMissionCompleteStartSignal>([this] {
			// EnvironmentController takes the player's input away on the same signal; this stops
			// the motion he already has.
			if (IUnit* player = _players.Player())
				player->Body().SetVelocity(Vector3::Zero);
		}),
		_game.Subscribe<CharacterSkinSelectedSignal>(
			[this](const CharacterSkinSelectedSignal& signal) { OnCharacterSkinSelected(signal.SkinId); }),
		_squad.CharacterSelected().Subscribe([this](CharacterId hero) { NewCharacterSelected(hero); }),
	};
}

// Does nothing if the unit already is this hero, so selecting him again keeps his body. Unlike a
// change of skin it goes on when the player is dead, which lets a living hero take the place of a
// fallen one.
void PlayerUnitController::NewCharacterSelected(CharacterId hero)
{
	const IUnit* player = _players.Player();
	if (!player || player->Stats().Preset().Id.View() == hero.View())
		return;
	RebuildCharacter(_settings.SavedOf(player->State().Attributes()));
}

// The dead get theirs with their next body.
void PlayerUnitController::OnCharacterSkinSelected(CharacterSkinId skin)
{
	IUnit* player = _players.Player();
	const std::shared_ptr<Character> owner = _heroes.Find(skin);
	// The order matters: the selected member is read only once it is known that there is one. A
	// skin of a hero who isn't selected changes nothing on the scene.
	if (!player || IsDead(*player) || !owner || !_squad.HasSelectedMember()
		|| owner->Id() != _squad.SelectedMember().CharacterId())
		return;
	player->CombatManager().Clear(); // or the next body would go on with what his moves have made of this one
	const auto now = player->State().Attributes().Attributes();
	// A copy of its own, taken after Clear: it can be filtered, and it doesn't depend on the unit
	// that is about to be replaced.
	std::vector<UnitAttribute> saved(now.begin(), now.end());
	std::erase_if(saved, [this](UnitAttribute attribute) {
		return std::ranges::find(_settings.AttributesToExcludeForSkin, attribute) != _settings.AttributesToExcludeForSkin.end();
	});
	RebuildCharacter(saved);
}

// Needs a player and a selected member, and checks neither; both callers have made sure of the
// player.
void PlayerUnitController::RebuildCharacter(std::span<const UnitAttribute> savedAttributes)
{
	const SceneObject& last = _players.Player()->Body().Transform();
	_factory.RegeneratePlayer(_squad.SelectedMember(), last.Position(), last.Rotation());
	// Asked for again, since the factory has made a new unit. What was read through the old one
	// must not be used from here on.
	IUnit& player = *_players.Player();
	player.State().Attributes().TryApply(savedAttributes);
	player.SetActive(true);
}

} // namespace rooftop
