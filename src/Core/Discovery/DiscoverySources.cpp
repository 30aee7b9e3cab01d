/*
 * Builds the sources from which a DiscoveryLoader gets its content: each pairs a storage name with
 * a function that sends the request. The name is fixed when the source is made, while the request
 * is built at sending, so a source should be loaded at once and not kept across a change of
 * language.
 */
#include "Core/Discovery/DiscoverySources.h"

#include "Core/Localization/ResvanaI18N.h"
#include "Core/Networking/Requests/Deals/RZKGetDealsDestinationsRequestConfig.h"
#include "Core/Networking/Requests/Discovery/DiscoveryRequests.h"

const Fields &InspirationThemes::fields() const
{
    static const Fields table = RZJSONWrapper::fields().with({field("themes", &InspirationThemes::themes)});
    return table;
}

const Fields &Continents::fields() const
{
    static const Fields table = RZJSONWrapper::fields().with({field("continents", &Continents::continents)});
    return table;
}

// Keeps the languages apart in SeenContent: with the code "en", "themes" is stored as "themes en".
static QString inCurrentLanguage(const QString &name)
{
    return name + u' ' + ResvanaI18N::currentLanguageCode().code();
}

// For list responses, which are kept in a member of the content.
template <class Content, class Element>
static typename DiscoveryLoader<Content>::Source listSource(const QString &name, auto makeRequest,
                                                            RZJSONList<Element> Content::*list)
{
    // Everything is captured by value, because the response arrives after listSource has returned.
    return {inCurrentLanguage(name), [=](const auto &completion) {
                return backend().sendRequestForArray<Element>(
                    makeRequest(), DispatchQueue::main(), [=](const RZJSONList<Element> &elements, const Error &error) {
                        const auto content = std::make_shared<Content>();
                        (*content).*list = elements;
                        // Null content makes the loader keep what it has, so a failed request
                        // doesn't replace content seen before with an empty list.
                        completion(error ? nullptr : content, error);
                    });
            }};
}

DiscoveryLoader<InspirationThemes>::Source inspirationThemes()
{
    return listSource("themes", inspirationThemesRequest, &InspirationThemes::themes);
}

DiscoveryLoader<Continents>::Source continentsToVisit()
{
    return listSource("continents", [] { return RZKGetDealsDestinationsRequestConfig(); }, &Continents::continents);
}

DiscoveryLoader<RZJSONThemeDetails>::Source destinationsOfTheme(const QString &themeId)
{
    return {inCurrentLanguage("theme " + themeId), [themeId](const auto &completion) {
                return backend().send<RZJSONThemeDetails>(
                    themeDestinationsRequest(themeId, ResvanaI18N::currentLanguageCode()), completion);
            }};
}

DiscoveryLoader<RZJSONDestinationDetails>::Source cityPage(qint64 ufi, const QString &themeId)
{
    // City 20 with the theme "beach" gives "city 20 beach", so the same city is stored apart for
    // each theme.
    return {inCurrentLanguage(QStringLiteral("city %1 %2").arg(ufi).arg(themeId)),
            [ufi, themeId](const auto &completion) {
                return backend().send<RZJSONDestinationDetails>(cityPageRequest(ufi, themeId), completion);
            }};
}
