#pragma once

#include "engine/flow/Flow.h"

#include <tuple>

namespace rooftop {

// Something that waits for a moment, such as an offer that is shown after a mission. One is made for each time, and lives until
// it is done. Most are written as a flow, whose parameters are the services that it needs:
//
//     Flow<> ShowWhatHeGot(IContentClaimController& claims) { return claims.ClaimEnqueuedContent(); }
//
//     _actions.RegisterAction<ShowWhatHeGot>(moment);
class ITriggerableAction
{
public:
	virtual ~ITriggerableAction() = default;

	virtual int Priority() const { return 0; } // higher ones come first in `TriggerAsync`; `Trigger` doesn't look at it
	virtual Flow<> Trigger() = 0;              // ends when the player is done with it
};

// An action that runs some time after its moment, if that came by `TriggerAsync`. Nobody waits until it has ended.
class IDelayedTriggerableAction : public ITriggerableAction
{
public:
	virtual float Delay() const = 0; // seconds
};

template<auto Act>
class FlowAction;

template<class... Services, Flow<> (*Act)(Services&...)>
class FlowAction<Act> final : public ITriggerableAction
{
public:
	explicit FlowAction(Services&... services) : _services(services...) {}

	Flow<> Trigger() override { return std::apply(Act, _services); }

private:
	std::tuple<Services&...> _services;
};

} // namespace rooftop
