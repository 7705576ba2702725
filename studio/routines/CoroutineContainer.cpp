#include "studio/routines/CoroutineContainer.h"

#include "studio/routines/CoroutineRunnerRoot.h"

namespace rooftop {

void CoroutineContainer::StartAll(std::span<Flow<>> routines)
{
	if (_isPlaying)
		Stop();
	AppendAll(routines);
	if (!_flows)
		_flows.emplace(CoroutineRunnerRoot::Instance());
	_flows->Start(RunAll());
}

void CoroutineContainer::AppendAll(std::span<Flow<>> routines)
{
	for (Flow<>& routine : routines)
		_routines.push_back(std::move(routine));
}

void CoroutineContainer::Stop()
{
	if (_flows)
		_flows->Stop();
	_routines.clear();
	_isPlaying = false;
}

// An exception ends the sequence, which still counts as playing until it is stopped or started again.
Flow<> CoroutineContainer::RunAll()
{
	_isPlaying = true;
	for (std::size_t i = 0; i < _routines.size(); ++i)
		co_await std::move(_routines[i]);
	_isPlaying = false;
	_routines.clear();
}

} // namespace rooftop
