#pragma once

#include "base/Ref.h"
#include "engine/flow/Flow.h"
#include "engine/flow/Task.h"

namespace rooftop {

// The long flows of one owner. They end with it:
//
//     class Radar { IMap& _map; Flows _flows; };                        // a service: declare it last, so that it ends first
//     class Skill : public Referable { protected: Flows _flows{*this}; }; // as soon as the skill counts as gone
//
//     Task<> airborne = _flows.Start(Airborne(duration));                 // runs its first step before the call returns
class Flows : private EndsWith
{
public:
	Flows() = default;
	explicit Flows(const Referable& owner) : EndsWith(owner) {}
	~Flows();

	template<class T>
	Task<T> Start(Flow<T> flow);

	// All of them.
	void Stop();

	// Whether they run: flows of a scene object end when it becomes inactive. Starting one on an inactive owner is logged
	// and does nothing.
	void SetActive(bool isActive);

private:
	friend class FlowRun;

	template<class T>
	class Started;

	bool CanStart(std::source_location flow) const;
	void End() override { SetActive(false); }
	void Add(FlowRun& run);
	void Remove(FlowRun& run);

	bool _isActive = true;
	FlowRun* _first = nullptr;
	FlowRun* _last = nullptr;
};

// Starts a flow without an owner: it goes on whatever becomes of the caller.
void Forget(Flow<> flow);

template<class T>
class Flows::Started final : public TaskStateOf<T>
{
public:
	Started(std::source_location place, Flows& owner) : TaskStateOf<T>(place), Run(*this, owner) {}

	void Stop() override
	{
		TaskState::Stop();
		Run.Stop();
	}

	FlowRun Run;
};

template<class T>
Task<T> Flows::Start(Flow<T> flow)
{
	auto task = std::make_shared<Started<T>>(flow.Place(), *this);
	if (!CanStart(flow.Place()))
	{
		task->Stop();
		return Task<T>(std::move(task));
	}
	auto frame = flow.Prepare(task->Run, task->Error, task->Result);
	flow.Release();
	task->Run.Start(frame);
	return Task<T>(std::move(task));
}

} // namespace rooftop
