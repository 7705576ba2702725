/*
 * Brings a loaded game up to the running client. The version stored in the game decides the path.
 * Below the oldest supported one, a new game takes its place and inherits the creation date and
 * two purchases. Otherwise the migration steps newer than that version run in the order of their
 * list, then the repair, and last the game gets the client's version and is saved.
 */
#include "app/storage/GameMigrateService.h"

#include "app/storage/CreateGameDataOf.h"
#include "app/storage/GameStateStorage.h"
#include "app/storage/MigrationSteps.h"
#include "base/records/Mend.h"
#include "base/text/Format.h"
#include "engine/phone/IDevice.h"
#include "metagame/rules/game/CreateGameData.h"
#include "metagame/rules/game/IGameService.h"
#include "metagame/state/CampaignProgressState.h"
#include "metagame/state/CharacterSetState.h"
#include "metagame/state/CharacterUnlockState.h"
#include "metagame/state/GameState.h"
#include "metagame/state/HeroSquadState.h"
#include "metagame/state/SkillSetState.h"
#include "studio/DevLogs.h"

namespace rooftop {

namespace {

constexpr Version OldestSupported{3, 35, 0};

template<class T>
void DropNameless(List<Owned<T>>& records, auto id)
{
	records.RemoveAll([&](const Owned<T>& record) { return ((*record).*id).IsMissingOrEmpty(); });
}

// The version of the client that saved the game. If the game doesn't say, it is that of the running client.
Version SavedBy(const GameState& game)
{
	try
	{
		return Version::Parse(game.ClientVersion.View());
	}
	catch (const FormatException&)
	{
		DevLogs::LogError("The saved game doesn't tell its version. It is taken for one of this client.");
		// Steps made for this version or an earlier one don't run for such a game then, but the
		// repair still does.
		return Version::Parse(IDevice::Current().Facts().Version);
	}
}

// Mends what only a damaged game has or lacks, since the client would fail at it.
void Repair(GameState& game)
{
	// Runs first, since the lines below reach through the parts of the game without asking whether
	// they are there.
	for (const std::string& finding : Mend(game))
		DevLogs::LogWarning(Format("The saved game was damaged: {0}.", finding));
	// Levels count from 1: a saved 0 or -3 becomes 1, a 7 stays.
	game.CampaignProgress->CurrentLevel = std::max(game.CampaignProgress->CurrentLevel, 1);
	DropNameless(game.CharacterSet->Characters, &CharacterState::Id);
	DropNameless(game.CharacterSet->TemporaryCharacters, &CharacterState::Id);
	DropNameless(game.SkillSet->Skills, &SkillState::Id);
	DropNameless(game.SkillSet->TemporarySkills, &SkillState::Id);
	DropNameless(game.HeroesSquad->Members, &HeroSquadMemberState::CharacterId);
	DropNameless(game.CharacterUnlock->UnlockSequence->Sequence, &ICharacterUnlockItemInfo::CharacterId);
	for (const Owned<CharacterState>& hero : game.CharacterSet->Characters)
		hero->GadgetSet->EquippedGadgets.RemoveAll([](GadgetId gadget) { return gadget.IsMissingOrEmpty(); });
}

} // namespace

void GameMigrateService::Migrate(GameState& gameState)
{
	const Version saved = SavedBy(gameState);
	// The comparison is strict: 3.34.9 begins anew, 3.35.0 still goes through the steps.
	if (saved < OldestSupported)
	{
		ResetProgress(gameState);
		return;
	}
	for (const MigrationStep& step : MigrationSteps())
		if (saved < step.Since)
			step.Run({gameState, _portalMissionDatabase, _contentService, _contentPackConfiguration});
	Repair(gameState);
	// Comes after the steps and the repair. If one of them throws, this isn't reached and nothing
	// is saved here, so the steps stay due.
	gameState.ClientVersion = IDevice::Current().Facts().Version;
	_gameStateStorage.Save();
}

void GameMigrateService::ResetProgress(const GameState& oldState)
{
	DevLogs::LogWarning(Format("The saved game of the client {0} is too old to go on. It is kept beside a new one.",
		oldState.ClientVersion));
	// Takes the stored text while it is still there, before the new game can be saved under the
	// same key.
	_gameStateStorage.SetAside(_gameStateStorage.GetDocument());
	// The old state can be the storage's own game, which ends when another takes its place. What
	// the player keeps is therefore copied out before the new game is created.
	const DateTime createdAt = oldState.CreatedAt;
	const bool isNoAdsPurchased = oldState.IsNoAdsPurchased;
	const bool isPlayOfflinePurchased = oldState.IsPlayOfflinePurchased;

	_gameService.CreateGame(CreateGameDataOf(_deviceSettingsProvider));
	GameState& newState = _gameStateStorage.Get();
	newState.CreatedAt = createdAt;
	newState.IsNoAdsPurchased = isNoAdsPurchased;
	newState.IsPlayOfflinePurchased = isPlayOfflinePurchased;
	_gameStateStorage.Save();
}

} // namespace rooftop
