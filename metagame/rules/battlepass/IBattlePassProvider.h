/*
 * Hands out the battle pass by value, so callers need BattlePass's full definition.
 */
#pragma once

namespace rooftop {

class BattlePass;

class IBattlePassProvider
{
public:
	virtual ~IBattlePassProvider() = default;

	virtual BattlePass Get() const = 0;
};

} // namespace rooftop
