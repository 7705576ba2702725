/*
 * Wraps a player state that it owns jointly with others, so a new nickname shows for all holders.
 */
#pragma once

#include "base/text/Text.h"

#include <memory>

namespace rooftop {

struct PlayerState;

class Player
{
public:
	explicit Player(std::shared_ptr<PlayerState> state);

	const Text& Nickname() const;
	void ChangeNickname(const Text& nickname);

private:
	std::shared_ptr<PlayerState> _state;
};

} // namespace rooftop
