#pragma once

namespace rooftop {

class FlowRun;

// Where a flow waits. It can be taken out at any moment.
class WaitPlace
{
public:
	virtual void Remove(FlowRun& run) = 0;

	// The flow no longer waits for its moment, only for the phase in which it goes on.
	virtual void Hurry(FlowRun&) {}

protected:
	~WaitPlace() = default;
};

} // namespace rooftop
