#pragma once

#include <string>
#include <string_view>
#include <vector>

namespace rooftop {

class ContentReader;
struct Asset;
struct AssetLibrary;
struct ObjectTemplate;

// Finds all that files say of one object of a template or scene, by its path below the top: first what stands in the asset itself,
// then what stands in the templates that the object is like. Error messages lead authors to these places.
std::vector<const ObjectTemplate*> FindWritten(const AssetLibrary& loaded, const Asset& asset, std::string_view path);

// Ends a message about something that an object lacks: " See content/windows/Button.json:3." The object comes from that template,
// which may have lost it; all of them are named if there are several. It is empty where the object is written in the asset alone. If
// there is no such object, its nearest parent is taken.
std::string HintAtOrigin(const AssetLibrary& loaded, const Asset& asset, std::string path, const ContentReader& reader);

} // namespace rooftop
