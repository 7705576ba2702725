/*
 * Declares the keeper of the player's sample, which serves readers and the cheat setter from one
 * cached value.
 */
#pragma once

#include "app/analytics/IUserSampleProvider.h"

#include <optional>

namespace rooftop {

class UserSampleService final : public IUserSampleProvider, public IUserSampleCheatSetter
{
public:
	static constexpr int SampleCount = 4;

	UserSampleId Get() const override;
	void Set(UserSampleId id) override;

private:
	// Mutable, because the const Get fills it.
	mutable std::optional<UserSampleId> _userSampleId; // none until somebody asks
};

} // namespace rooftop
