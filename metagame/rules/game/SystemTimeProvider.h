/*
 * Gives the rules the system's UTC time, read afresh on each call, so two calls in one operation
 * can differ.
 */
#pragma once

#include "metagame/rules/game/IDateTimeProvider.h"

namespace rooftop {

class SystemTimeProvider final : public IDateTimeProvider
{
public:
	DateTime UtcNow() const override { return DateTime::UtcNow(); }
};

} // namespace rooftop
