#pragma once

#include "game/combat/reactions/UnitReaction.h"

namespace rooftop {

// Wraps a unit in web, out of which it breaks in the end.
class WebDisableReaction final : public UnitReaction
{
public:
	using UnitReaction::UnitReaction;

	void TryFinish() override { _isFreed = true; }

protected:
	Flow<> Run() override;
	void CleanUp() override;

private:
	float IdleDuration() const;
	Flow<> WaitInWeb(float seconds);
	Flow<> BreakFree();
	void SetWebOpacity(float opacity) const;

	bool _isFreed = false;
};

} // namespace rooftop
