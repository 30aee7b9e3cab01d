/*
 * Returns three descriptions for each requested property, in one flat list and in the language of
 * the call: the text about the property, a general text on rooms and the important information.
 * The texts themselves are composed elsewhere; here they only get their type numbers.
 */
#include "servers/Methods/Phrases.h"
#include "servers/Methods/PropertyResponses.h"
#include "servers/Methods/Rooms/OfferTerms.h"
#include "servers/Methods/ServerMethods.h"
#include "servers/World/World.h"

static QVariant getHotelDescriptionTranslations(const ServerCall &call, World &world)
{
    // Numbers of the application's table of description types.
    constexpr int rooms = 1;
    // GetHotels sends the same text under this number, so the two must agree.
    constexpr int about = 6;
    constexpr int importantInformation = 7;
    const QString language = call.language();
    QVariantList descriptions;
    for (const WorldProperty *property : requestedProperties(call, world)) {
        // Defined inside the loop because it puts the current property's id into each entry.
        const auto add = [&](int type, const QString &text) {
            descriptions += QVariantMap{{"hotel_id", property->id},
                                        {"descriptiontype_id", type},
                                        {"languagecode", language},
                                        {"description", text}};
        };
        add(about, aboutProperty(*property, call, world));
        add(rooms, phrase("rooms_text", language));
        add(importantInformation, importantText(*property, language));
    }
    return descriptions;
}
SERVER_METHOD("resvanas.getHotelDescriptionTranslations", getHotelDescriptionTranslations);
