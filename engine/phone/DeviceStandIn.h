/*
 * Stands in for the phone itself: it reports whatever facts were put into `Told`, and notes
 * addresses instead of opening them.
 */
#pragma once

#include "engine/phone/IDevice.h"
#include "engine/phone/StandIn.h"

namespace rooftop {

class DeviceStandIn final : public IDevice, public StandIn
{
public:
	static DeviceStandIn& Current() { return Context::Current().Get<DeviceStandIn>(); }

	DeviceFacts Told;

	const DeviceFacts& Facts() const override { return Told; }
	void Open(std::string_view address) override { Note("Open {0}", address); }
};

} // namespace rooftop
