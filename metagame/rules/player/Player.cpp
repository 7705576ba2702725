/*
 * Reads and changes the nickname in the shared player state. The state must not be null, nor a new
 * nickname empty; saving is left to the caller.
 */
#include "metagame/rules/player/Player.h"

#include "base/AssertUtils.h"
#include "metagame/state/PlayerState.h"

namespace rooftop {

Player::Player(std::shared_ptr<PlayerState> state) : _state(std::move(state))
{
	AssertUtils::NotNull(_state, "state");
}

const Text& Player::Nickname() const { return _state->Nickname; }

void Player::ChangeNickname(const Text& nickname)
{
	AssertUtils::NotEmpty(nickname, "nickname");
	_state->Nickname = nickname;
}

} // namespace rooftop
