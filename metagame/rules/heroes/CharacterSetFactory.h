/*
 * Declares the factory that supplies everything a CharacterSet needs except its state, so callers
 * pass only that.
 */
#pragma once

#include "metagame/rules/heroes/ICharacterSetFactory.h"

namespace rooftop {

class ICharacterConfiguration;
class ICharacterFactory;
struct EntityCache;

class CharacterSetFactory final : public ICharacterSetFactory
{
public:
	CharacterSetFactory(ICharacterFactory& characters, const ICharacterConfiguration& configuration,
		EntityCache& cache)
		: _characters(characters), _configuration(configuration), _cache(cache) {}

	CharacterSet Create(std::shared_ptr<CharacterSetState> characterSetState) override;

private:
	// Held by reference and handed on to each created set, so these three must outlive the factory
	// and its sets.
	ICharacterFactory& _characters;
	const ICharacterConfiguration& _configuration;
	EntityCache& _cache;
};

} // namespace rooftop
