/*
 * Hands out skill sets by value. Those from one provider share its factory and cache, so what one
 * set looks up serves the next.
 */
#pragma once

#include "metagame/rules/skills/ISkillSetProvider.h"

namespace rooftop {

class IGameStateStorage;
class ISkillFactory;
struct EntityCache;

class SkillSetProvider final : public ISkillSetProvider
{
public:
	SkillSetProvider(IGameStateStorage& storage, ISkillFactory& factory, EntityCache& cache)
		: _storage(storage), _factory(factory), _cache(cache) {}

	SkillSet Get() const override;

private:
	IGameStateStorage& _storage;
	ISkillFactory& _factory;
	EntityCache& _cache;
};

} // namespace rooftop
