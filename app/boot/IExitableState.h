#pragma once

namespace rooftop {

class IExitableState
{
public:
	virtual ~IExitableState() = default;
	virtual void Exit() = 0;
};

class IState : public IExitableState
{
public:
	virtual void Enter() = 0;
};

// A state that is told something when it is entered.
template<class TPayload>
class IPayloadState : public IExitableState
{
public:
	virtual void Enter(TPayload payload) = 0;
};

} // namespace rooftop
