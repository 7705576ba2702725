/*
 * Declares the login counter, which keeps its count and last time in the storage, not in itself,
 * and takes the time from the clock.
 */
#pragma once

#include "metagame/rules/player/ILoginService.h"

namespace rooftop {

class IDateTimeProvider;
class IGameStateStorage;

class LoginService final : public ILoginService
{
public:
	LoginService(IGameStateStorage& storage, IDateTimeProvider& clock) : _storage(storage), _clock(clock) {}

	void RegisterLogin() override;
	int GetTodayLoginCount() const override;

private:
	IGameStateStorage& _storage;
	IDateTimeProvider& _clock;
};

} // namespace rooftop
