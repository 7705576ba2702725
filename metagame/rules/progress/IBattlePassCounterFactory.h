/*
 * Declares the interface that turns a saved counter record into a working counter, owned by the
 * caller.
 */
#pragma once

#include <memory>

namespace rooftop {

class IProgressionCounter;
struct ProgressionCounterState;

class IBattlePassCounterFactory
{
public:
	virtual ~IBattlePassCounterFactory() = default;

	virtual std::unique_ptr<IProgressionCounter> Create(
		std::shared_ptr<ProgressionCounterState> progressionCounterState) = 0;
};

} // namespace rooftop
