#pragma once

#include <string>
#include <vector>

namespace rooftop {

struct JsonNode;

// Changes a document as another one tells, which holds only what is to change:
//
//     {
//         "Version": "cheap-heroes",
//         "CharacterSet": {
//             "Id=Korvex": { "Levels": { "Level=1": { "LevelUpPrice": { "Resources": { "$type=Cash": { "Amount": 150 } } } } } }
//         }
//     }
//
// Members are changed one by one, and new ones are added. In a list, "Id=Korvex" means every element whose member Id is
// Korvex; if there is none, that is a ConfigurationException. Whatever else takes the place of the old value as a whole:
// plain values, lists, and objects that say their "$type". Enumerations are numbers here, as in every document.
// Answers whether members came that the document didn't have.
bool TransformDocument(JsonNode& document, const JsonNode& transformation);

// Members that the transformation names and nothing has read. `read` is written by what was read of the changed document.
std::vector<std::string> FindUnknownNames(const JsonNode& read, const JsonNode& transformation);

} // namespace rooftop
