#pragma once

#include "engine/flow/Flows.h"
#include "studio/routines/ICoroutineContainer.h"

#include <optional>
#include <vector>

namespace rooftop {

// Runs as long as the shared host exists, so it goes on when its owner's scene object is disabled. It ends
// with its owner: declare it behind the members that its routines use.
class CoroutineContainer final : public ICoroutineContainer
{
public:
	CoroutineContainer() = default;
	CoroutineContainer(const CoroutineContainer&) = delete;

	bool IsPlaying() const override { return _isPlaying; }
	void Stop() override;

protected:
	void StartAll(std::span<Flow<>> routines) override;
	void AppendAll(std::span<Flow<>> routines) override;

private:
	Flow<> RunAll();

	std::vector<Flow<>> _routines;
	bool _isPlaying = false;
	std::optional<Flows> _flows; // of the host, from the first start on
};

} // namespace rooftop
