#pragma once

#include "base/container/Container.h"

#include <tuple>
#include <typeinfo>

namespace rooftop {

struct IActionConfig;
struct IConditionConfig;

// Answers one kind of question that content asks, or does one kind of thing that it wants done.
template<class AnyConfig, class Result>
class IRule
{
public:
	using Record = AnyConfig;

	virtual ~IRule() = default;

	virtual const std::type_info& ConfigType() const = 0;

	// To be called only with a record of that type.
	virtual Result Apply(const Record& config) const = 0;
};

using ICondition = IRule<IConditionConfig, bool>;
using IAction = IRule<IActionConfig, void>;

template<class Result>
using RuleKind = std::conditional_t<std::is_void_v<Result>, IAction, ICondition>;

// A rule is written as a function of the record and of the services that it needs. Conditions change nothing.
//
//     static bool HasCharacterCondition(const HasCharacterConditionConfig& asked, const ICharacterProvider& heroes)
//     {
//         return heroes.Get(asked.CharacterId)->IsObtained();
//     }
//
// The end of its file names it once more, in `AddRules`.
template<auto Function>
class Rule;

template<class Result, class Config, class... Services, Result (*Function)(const Config&, Services&...)>
class Rule<Function> final : public RuleKind<Result>
{
public:
	using Kind = RuleKind<Result>;

	explicit Rule(Services&... services) : _services(services...) {}

	const std::type_info& ConfigType() const override { return typeid(Config); }

	Result Apply(const typename Kind::Record& config) const override
	{
		return std::apply(
			[&](Services&... services) { return Function(static_cast<const Config&>(config), services...); }, _services);
	}

private:
	std::tuple<Services&...> _services;
};

template<auto... Functions>
void AddRules(Container& container)
{
	(container.Bind<Rule<Functions>>().template As<typename Rule<Functions>::Kind>().Single(), ...);
}

} // namespace rooftop
