#pragma once

#include "game/missions/phases/AbstractPhase.h"

#include <functional>

namespace rooftop {

// A phase that does something and is over, most of them at once. It always counts as a success.
class FunctionPhase : public AbstractPhase
{
public:
	float ImpactToProgress() const final { return 0; }

protected:
	using AbstractPhase::AbstractPhase;

	virtual Flow<> Play() = 0;

	bool TrackDetails() const override { return false; }
	void OnEnter() final;
	void OnExit() final { SetState(MissionState::CompleteWithSuccess); }

private:
	Flow<> PlayToTheEnd();
};

// One that is over at once and takes nothing back is a function of its record and of the services that it needs:
//
//     void LoadScenePhase(const LoadScenePhaseConfig& config, ISceneLoadService& loads) { loads.Load(config.SceneId); }
//
//     return services.Create<ActPhase<LoadScenePhase>>(*this);
template<auto Act>
class ActPhase;

template<class Config, class... Services, void (*Act)(const Config&, Services&...)>
class ActPhase<Act> final : public FunctionPhase
{
public:
	explicit ActPhase(const Config& config, Services&... services)
		: FunctionPhase(config), _act([&] { Act(config, services...); }) {}

private:
	Flow<> Play() override
	{
		_act();
		co_return;
	}

	std::function<void()> _act;
};

} // namespace rooftop
