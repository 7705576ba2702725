/*
 * Hands out encounter progress on demand and keeps only the storage reference, which must outlive
 * the provider.
 */
#pragma once

#include "metagame/rules/missions/IEncounterProgressProvider.h"

namespace rooftop {

class IGameStateStorage;

class EncounterProgressProvider final : public IEncounterProgressProvider
{
public:
	explicit EncounterProgressProvider(IGameStateStorage& storage) : _storage(storage) {}

	EncounterProgress Get() const override;

private:
	IGameStateStorage& _storage;
};

} // namespace rooftop
