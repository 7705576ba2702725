/*
 * Puts parameters into translated texts on a label and checks what it then reads. Numbers, a whole
 * double such as 5.0 and other translated strings all fill the {Param1} and {Param2} places.
 */
#include "ui/texts/LocalizeExtensions.h"

#include "base/Context.h"
#include "engine/canvas/LocalizedLabel.h"
#include "engine/localisation/Localization.h"
#include "engine/scene/Scenes.h"

using namespace rooftop;

TEST(LocalizeExtensions, FillTheTranslationOfATerm)
{
	Context fresh;
	Localization::Texts texts;
	texts[LocalizationId("cash")] = "cash";
	texts[LocalizationId("reward")] = "{Param1} for you";
	texts[LocalizationId("time")] = "{Param1} h {Param2} min";
	Localization::Current().SetTexts("English", texts);
	LocalizedString reward(LocalizationId("reward"));
	LocalizedString time(LocalizationId("time"));

	SceneObject& object = Scenes::Current().Create("label");
	Label& label = object.Add<Label>();
	LocalizedLabel& localize = object.Add<LocalizedLabel>();
	LocalizeExtensions::SetTermWithParams(localize, reward, 3);
	EXPECT_EQ(label.Text, "3 for you");
	LocalizeExtensions::SetTermWithParams(localize, reward, LocalizedString(LocalizationId("cash")));
	EXPECT_EQ(label.Text, "cash for you");
	LocalizeExtensions::SetTermWithParams(localize, time, 5.0, 7);
	EXPECT_EQ(label.Text, "5 h 7 min");

	// Changes the stored parameter without redrawing the label. Setting the term again then uses
	// "six" and the 7 kept from before.
	LocalizeExtensions::SetFirstParam(localize, "six");
	EXPECT_EQ(label.Text, "5 h 7 min") << "until the next term";
	localize.SetTerm(time.Term());
	EXPECT_EQ(label.Text, "six h 7 min");
}
