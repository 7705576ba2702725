#pragma once

#include <memory>

namespace rooftop {

enum class CarType;
struct RoadSystemMask;

// Which roads are open to whom.
class IRoadsSystemService
{
public:
	virtual ~IRoadsSystemService() = default;

	virtual void SetMask(std::shared_ptr<const RoadSystemMask> mask, CarType carType) = 0;
	virtual void ResetMasks() = 0; // as authored

	// Cars of this type prefer to turn right.
	virtual void SetRightTurnPriority(CarType carType, bool isOn) = 0;
	virtual void ResetRightTurnPriority() = 0;

	// For a chase: cars of missions drive there and nowhere else, and all others make room.
	virtual void ReserveRoute(std::shared_ptr<const RoadSystemMask> route) = 0;

	// Both resets for whoever has reserved this route. If another one is reserved by now, nothing happens.
	virtual void OpenRoute(const std::shared_ptr<const RoadSystemMask>& route) = 0;
};

} // namespace rooftop
