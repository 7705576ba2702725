/*
 * Acts on gadgets by id alone, so callers needn't know which hero carries them. The heroes' sets
 * hold the data, and this class adds saving and signals around their changes.
 */
#pragma once

#include "metagame/rules/gadgets/IGadgetService.h"
#include "metagame/rules/game/ISignalObserver.h"

namespace rooftop {

class ICharacterProvider;
class IContentService;
class IGameStateStorage;

class GadgetService final : public IGadgetService
{
public:
	GadgetService(IGameStateStorage& storage, const ICharacterProvider& heroes, ISignalObserver& signals,
		IContentService& contents)
		: _storage(storage), _heroes(heroes), _signals(signals), _contents(contents) {}

	bool IsGadgetObtained(GadgetId gadgetId) const override;
	// Goes through the content service, like any other reward, rather than straight into a hero's
	// set.
	void AddGadget(GadgetId gadgetId) override;
	void ForceEquipGadget(GadgetId gadgetId) override;
	void UnequipGadget(GadgetId gadgetId) override;
	std::vector<Gadget> GetGadgets(CharacterId characterId) const override;

private:
	// None of these is owned; they must outlive the service.
	IGameStateStorage& _storage;
	const ICharacterProvider& _heroes;
	ISignalObserver& _signals;
	IContentService& _contents;
};

} // namespace rooftop
