#include "app/composition/SkillsInstaller.h"

#include "app/composition/BindConfig.h"
#include "game/skills/SkillEnergySettings.h"
#include "game/skills/launch/SkillsFactory.h"
#include "metagame/rules/heroes/ICharacterProvider.h"
#include "metagame/rules/skills/ISkillProvider.h"

namespace rooftop {

void BindSkills(Container& container)
{
	BindConfig<SkillEnergySettings>(container).As<ISkillEnergySettings>();
	container.Bind<SkillsFactory>().As<ISkillsFactory>().Single();
}

} // namespace rooftop
