#pragma once

#include "metagame/config/conditions/IConditionService.h"
#include "metagame/rules/game/INeedInitialize.h"

#include <typeindex>
#include <unordered_map>

namespace rooftop {

class Container;
struct IConditionConfig;
template<class AnyConfig, class Result> class IRule;

class ConditionService final : public IConditionService, public INeedInitialize
{
public:
	explicit ConditionService(Container& services) : _services(services) {}

	// Conditions are made only now, since some ask services that ask conditions themselves.
	void Initialize() override;

	bool Check(const IConditionConfig& config) override;

private:
	Container& _services;
	std::unordered_map<std::type_index, const IRule<IConditionConfig, bool>*> _conditions; // by the type of their configuration
};

} // namespace rooftop
