/*
 * Lets a dead enemy fall and vanish in flows; its Revive tells the event and changes no state
 * itself.
 */
#pragma once

#include "game/combat/death/AbstractDeathHandler.h"

namespace rooftop {

// Enemies vanish after their death.
class EnemyDeathHandler final : public AbstractDeathHandler
{
public:
	using AbstractDeathHandler::AbstractDeathHandler;

	void Revive() override { FireReviveEvent(); }

protected:
	void OnDeathComplete() override;

private:
	Flow<> Fall();
	Flow<> VanishWithEffect();
	void Vanish();
};

} // namespace rooftop
