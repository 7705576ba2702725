/*
 * Starts a game and answers simple questions about it. A new state is filled completely and its
 * starting contents are drawn while the former game is still in place; only then is the state
 * stored and the contents applied. Giving a first hero later uses the same draw, but keeps only
 * the heroes in it.
 */
#include "metagame/rules/game/GameService.h"

#include "base/random/NicknameGenerator.h"
#include "base/random/RandomServiceProvider.h"
#include "metagame/config/IGameConfiguration.h"
#include "metagame/config/heroes/ICharacterUnlockConfiguration.h"
#include "metagame/config/rewards/IContentPackConfiguration.h"
#include "metagame/contents/CharacterContent.h"
#include "metagame/rules/game/CreateGameData.h"
#include "metagame/rules/game/IDateTimeProvider.h"
#include "metagame/rules/game/IGameStateStorage.h"
#include "metagame/rules/rewards/ContentPack.h"
#include "metagame/rules/rewards/IContentService.h"
#include "metagame/state/CharacterUnlockState.h"
#include "metagame/state/GameState.h"
#include "metagame/state/PlayerState.h"

namespace rooftop {

bool GameService::IsGameCreated() const { return _storage.IsStateExists(); }

void GameService::CreateGame(const CreateGameData& data)
{
	IRandomService& random = *RandomServiceProvider::GetDefault();
	auto state = Make<GameState>();
	state->ApplicationStore = data.ApplicationStore;
	state->DeviceId = data.DeviceId;
	state->ClientVersion = data.ClientVersion;
	state->CreatedAt = _clock.UtcNow();
	state->Player->Nickname = NicknameGenerator::GeneratePlayerNickname(random);
	state->IsNewFeatureScreenShown = true;
	state->CharacterUnlock->UnlockSequence = _heroUnlocks.GetDefaultUnlockSequence();

	// A pack that can't be drawn must not leave a game without a hero.
	Contents startingContents = DrawStartingContents();

	// The order matters: the contents are applied to the stored game, so the new one must be in
	// place first. The move leaves `state` empty, and nothing may use it below.
	_storage.Create(std::move(state));
	_contents.ApplyContent(startingContents);
}

void GameService::GiveFirstHero()
{
	// This is a fresh draw, not a record of what the game got when it was created.
	Contents heroes = DrawStartingContents();
	// Everything but heroes is dropped, so that resources and the like aren't given a second time.
	// A draw of two heroes and a resource leaves the two heroes; one without a hero leaves an
	// empty list.
	std::erase_if(heroes, [](const auto& content) { return !dynamic_cast<const CharacterContent*>(content.get()); });
	_contents.ApplyContent(heroes);
}

Contents GameService::DrawStartingContents() const
{
	// Drawing changes nothing in the game, which is why `CreateGame` can do it before it replaces
	// the old state.
	return ContentsOf(ContentPack(_configuration.GetInitialContentPack(), _contentPacks,
		*RandomServiceProvider::GetDefault()).DropContent());
}

// Measured with the same clock that stamped `CreatedAt`, so both ends are UTC. It needs a game, as
// `Get` is invalid without one.
Duration GameService::TimeSinceGameCreated() const { return _clock.UtcNow() - _storage.Get().CreatedAt; }
bool GameService::IsNoAdsPurchased() const { return _storage.Get().IsNoAdsPurchased; }

} // namespace rooftop
