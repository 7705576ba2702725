/*
 * Declares the health refill, which looks the player up on each call instead of keeping him.
 */
#pragma once

#include "metagame/rules/heroes/IPlayerHealth.h"

namespace rooftop {

class IPlayerProvider;

class PlayerHealth final : public IPlayerHealth
{
public:
	explicit PlayerHealth(const IPlayerProvider& players) : _players(players) {}

	void Restore() override;

private:
	const IPlayerProvider& _players;
};

} // namespace rooftop
