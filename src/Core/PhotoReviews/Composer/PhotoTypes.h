#pragma once

#include "Core/Localization/TranslationTag.h"

#include <array>

// What the photos of a stay show, in the order in which screens list them.
struct PhotoType
{
    const char *tag; // names it to the server
    TranslationTag title;
};

inline constexpr std::array photoTypes{
    PhotoType{"room", "photo_upload_type_room"_tag},
    PhotoType{"bathroom", "photo_upload_type_bathroom"_tag},
    PhotoType{"lobby", "photo_upload_type_lobby"_tag},
    PhotoType{"outside", "photo_upload_type_outside"_tag},
};
