#pragma once

#include "base/Ref.h"
#include "engine/flow/Flow.h"
#include "engine/flow/Task.h"

namespace rooftop {

// The long flows of one owner. They end with it:
//
//     class Radar { IMap& _map; Flows _flows; };               // a service: declared last, they end first
//     class Skill : public Referable { Flows _flows{*this}; }; // they end once the skill counts as gone
//
//     Task<> airborne = _flows.Start(Airborne(duration));      // runs its first step before the call returns
//
// A class that others derive from binds them to itself like Skill: otherwise the members of the derived class
// would go before the flows that use them.
class Flows final : private EndsWith
{
public:
	Flows() = default;
	explicit Flows(const Referable& owner) : EndsWith(owner), _isActive(!owner.IsGone()) {}
	~Flows();

	// What the flow does in its first step can't use the returned task yet: there it stops itself by `Stop()`.
	template<class T>
	Task<T> Start(Flow<T> flow);

	// Stops all flows of the owner.
	void Stop();

	// Whether its flows may run: flows of a scene object end when it becomes inactive. Starting one on an inactive
	// owner is logged and does nothing.
	void SetActive(bool isActive);

private:
	friend class TaskState;

	bool CanStart(TaskState& task) const;
	void End() override { SetActive(false); }
	void Add(TaskState& task);
	void Remove(TaskState& task);

	bool _isActive = true;
	TaskState* _first = nullptr;
	TaskState* _last = nullptr;
};

// Starts a flow without an owner: it goes on whatever becomes of the caller.
void Forget(Flow<> flow);

template<class T>
Task<T> Flows::Start(Flow<T> flow)
{
	auto task = std::make_shared<TaskStateOf<T>>();
	auto& promise = flow.Prepare(task->Error, task->Result);
	task->Place = promise.Place;
	if (CanStart(*task))
		task->Start(flow.Release(), promise.OwnRun, *this);
	return Task<T>(std::move(task));
}

// Compiled once: nearly all flows have no result.
extern template Task<> Flows::Start(Flow<> flow);

} // namespace rooftop
