/*
 * Declares one set of skill operations for two kinds of owner, with the owner id type taken from
 * the interface that the template implements. Configuration and trees use that same id type, so a
 * service can't be wired to the trees of another owner type. The constructor is protected: a
 * derived service calls it and passes the analytics method that fits its own kind of skills. The
 * collaborators are kept as references, so they must outlive the service.
 */
#pragma once

#include "metagame/rules/skills/ISkillServiceBase.h"

namespace rooftop {

class ICashFlowAnalyticSender;
class IContentService;
class IGameStateStorage;
class IPriceModel;
class ISkillProvider;
class ISkillSetProvider;
template<class OwnerId> class IOwnedSkillConfigurationBase;
template<class OwnerId> class ISkillTreeModelBase;

// What the services of heroes' and of gadgets' skills share. `Interface` is what the service implements.
template<class Interface>
class SkillServiceBase : public Interface
{
public:
	using typename Interface::OwnerId;

	bool IsObtained(SkillId skillId) const override;
	bool CanObtain(SkillId skillId, bool isForFree) const override;
	bool HasObtainedParentSkills(SkillId skillId) const override;
	void Obtain(SkillId skillId, bool isForFree, std::optional<MissionFamily> missionFamilyCompleted) override;
	std::vector<SkillSlot> GetChildSkills(SkillId skillId) const override;
	void RemoveAllTemporary() override;
	std::vector<std::shared_ptr<Skill>> GetUnlockedSkills(OwnerId ownerId) const override;
	std::vector<SkillSlot> GetRootSkills(OwnerId ownerId) const override;

protected:
	using SpentOn = void (ICashFlowAnalyticSender::*)(const Skill&, std::optional<MissionFamily>);

	SkillServiceBase(IGameStateStorage& storage, IPriceModel& prices, IContentService& contents,
		ICashFlowAnalyticSender& cashFlow, SpentOn spentOn, const ISkillProvider& skills,
		const ISkillSetProvider& skillSet, const IOwnedSkillConfigurationBase<OwnerId>& configuration,
		const ISkillTreeModelBase<OwnerId>& trees)
		: _storage(storage), _prices(prices), _contents(contents), _cashFlow(cashFlow), _spentOn(spentOn),
		  _skills(skills), _skillSet(skillSet), _configuration(configuration), _trees(trees) {}

private:
	IGameStateStorage& _storage;
	IPriceModel& _prices;
	IContentService& _contents;
	ICashFlowAnalyticSender& _cashFlow;
	// A pointer to a member function holds no object, so a call needs a sender such as `_cashFlow`
	// beside it.
	SpentOn _spentOn;
	const ISkillProvider& _skills;
	const ISkillSetProvider& _skillSet;
	const IOwnedSkillConfigurationBase<OwnerId>& _configuration;
	const ISkillTreeModelBase<OwnerId>& _trees;
};

} // namespace rooftop
