/*
 * Declares the service that finds actions by configuration type. The constructor only keeps the
 * container; the map stays empty until Initialize.
 */
#pragma once

#include "game/interactions/IActionService.h"
#include "metagame/rules/game/INeedInitialize.h"

#include <typeindex>
#include <unordered_map>

namespace rooftop {

class Container;
template<class AnyConfig, class Result> class IRule;

class ActionService final : public IActionService, public INeedInitialize
{
public:
	explicit ActionService(Container& services) : _services(services) {}

	void Initialize() override;
	void Execute(const IActionConfig& config) override;

private:
	Container& _services;
	// Plain pointers that own nothing, so the actions must outlive their use here.
	std::unordered_map<std::type_index, const IRule<IActionConfig, void>*> _actions; // by the type of their configuration
};

} // namespace rooftop
