#pragma once

#include "game/combat/death/AbstractDeathHandler.h"
#include "game/units/UnitChanges.h"

namespace rooftop {

// The hero lies where he fell until he is revived. Neutral units stay there.
class PlayerDeathHandler final : public AbstractDeathHandler
{
public:
	using AbstractDeathHandler::AbstractDeathHandler;

	void Revive() override;

protected:
	void OnDeathComplete() override { PlayDeathSound(); }

private:
	UnitChanges _protection; // of whom is just revived
};

} // namespace rooftop
