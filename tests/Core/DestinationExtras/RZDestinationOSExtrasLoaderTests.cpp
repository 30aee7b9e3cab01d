/*
 * Loads the destination extras for a stored reservation while the server answers with bodies made
 * up by the test, and checks how cards, galleries and errors come out. A reservation has to be
 * made first, since the loader takes it as input. Each response replaces the earlier fault, so one
 * test can go through several.
 */
#include "Core/DestinationExtras/RZDestinationOSExtrasLoader.h"

#include "Core/Managing/StoredReservation.h"

namespace {

class RZDestinationOSExtrasLoaderTests : public StoredReservation
{
protected:
    struct Result
    {
        std::shared_ptr<const RZDestinationOSExtras> extras;
        Error error;
    };

    Result load() const
    {
        // Being empty means that the loader has not answered yet, which a Result without extras
        // could not tell. After a timeout the check fails and an empty Result is returned, so the
        // callers go on safely.
        std::optional<Result> result;
        // The handle is kept in a variable so that it lives until the wait is over.
        const RequestHandle request = RZDestinationOSExtrasLoader::loadDestinationOSExtrasForResvana(
            *stored(), [&](const auto &extras, const Error &error) { result = {extras, error}; });
        EXPECT_TRUE(waitFor([&] { return result.has_value(); }));
        return result.value_or(Result());
    }
    static void respond(const QVariant &body)
    {
        // Removes the earlier answer first, so that only the new body applies to the call.
        servers().faults().clear();
        injectFault({{"fault", "body"}, {"body", body}, {"calls", "mobile.destinationOS"}});
    }
};

} // namespace

TEST_F(RZDestinationOSExtrasLoaderTests, ReadsCardInReadingOrder)
{
    reserve();
    // The number among the tags is not text and is left out, as is the string among the items of
    // the section below.
    const QVariantMap museum{{"title", "Tile Museum"},
                             {"tags", QVariantList{"museum", 5}},
                             {"action", QVariantMap{{"args", QVariantMap{{"attraction_id", "12"}}}}}};
    const QVariantMap section{{"title", "Near you"}, {"items", QVariantList{museum, "skipped"}}};
    const QVariantMap button{{"text", "See all sights"}, {"action", QVariantMap{{"args", QVariantMap{{"ufi", "7"}}}}}};
    respond(
        QVariantMap{{"extra_cards",
                     QVariantList{QVariantMap{{"sections", QVariantList{section}}, {"button", button}},
                                  QVariantMap{{"button", QVariantMap()}}}},
                    {"galleries", QVariantMap{{"header", "no list"}, {"footer", QVariantList{"https://a/1.jpg"}}}}});
    const auto [extras, error] = load();
    ASSERT_TRUE(extras);
    ASSERT_EQ(extras->extraCards.size(), 2u);
    const auto &items = extras->extraCards[0].items;
    // A card is one flat list in reading order: the section's title, its single usable item, then
    // the button.
    ASSERT_EQ(items.size(), 3u);
    EXPECT_EQ(std::get<RZDestinationOSExtraCardSectionItem>(items[0]).title, "Near you");
    EXPECT_EQ(std::get<RZDestinationOSExtraCardItem>(items[1]).attractionID, "12");
    EXPECT_EQ(std::get<RZDestinationOSExtraCardItem>(items[1]).tags, QStringList("museum"));
    EXPECT_EQ(std::get<RZDestinationOSExtraCardButtonItem>(items[2]).title, "See all sights");
    // An empty button adds no item, but the card itself stays in the list.
    EXPECT_TRUE(extras->extraCards[1].items.empty());
    // The header is text where a list is expected, which gives an empty gallery and does not harm
    // the footer.
    EXPECT_TRUE(extras->headerGallery.isEmpty());
    EXPECT_EQ(extras->footerGallery.size(), 1);
}

TEST_F(RZDestinationOSExtrasLoaderTests, CompletesWithErrorAfterEachFailure)
{
    reserve();
    // An unreadable entry here fails the whole response, while unreadable items of a card are only
    // skipped.
    respond(QVariantMap{{"location_extra_info", QVariantList{QVariantMap{{"text", "Station"}}, 5}}});
    EXPECT_TRUE(load().error.is(RZDestinationOSExtrasErrorDomain, RZDestinationOSExtrasMalformedEntry));
    // A list at the top level, where a dictionary belongs, is a bad response rather than a
    // malformed entry.
    respond(QVariantList{1});
    EXPECT_EQ(load().error.code(), RPCErrorCodeBadResponse);
    servers().faults().clear();
    injectFault({{"fault", "status"}, {"amount", 500}, {"calls", "mobile.destinationOS"}});
    const auto [extras, error] = load();
    EXPECT_FALSE(extras);
    EXPECT_TRUE(error);
}
