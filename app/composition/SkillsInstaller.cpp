#include "app/composition/SkillsInstaller.h"

#include "base/container/Container.h"
#include "game/skills/SkillEnergySettings.h"
#include "game/skills/launch/SkillsFactory.h"
#include "metagame/rules/heroes/ICharacterProvider.h"
#include "metagame/rules/skills/ISkillProvider.h"
#include "studio/config/IConfigProviderService.h"

namespace rooftop {

void BindSkills(Container& container)
{
	container.BindGetter([](IConfigProviderService& configs) -> const SkillEnergySettings& {
		return *configs.Get<SkillEnergySettings>();
	}).As<ISkillEnergySettings>();
	container.Bind<SkillsFactory>().As<ISkillsFactory>().Single();
}

} // namespace rooftop
