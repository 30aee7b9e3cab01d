/*
 * Answers with the review guidelines, as styled paragraphs in each requested language, if the call
 * asks for the one tag known here, and with an empty map otherwise.
 */
#include "servers/Methods/Phrases.h"
#include "servers/Methods/ServerMethods.h"

static QVariantList reviewGuidelines(const QString &language)
{
    // The response carries these as numbers, Body as 0, Header as 1 and Title as 2, so a new order
    // would restyle the paragraphs.
    enum Style { Body, Header, Title };
    constexpr std::pair<const char *, Style> paragraphs[] = {
        {"guidelines_title", Title},         {"guidelines_stays_header", Header}, {"guidelines_stays", Body},
        {"guidelines_rules_header", Header}, {"guidelines_rules", Body},
    };
    QVariantList copy;
    for (const auto &[tag, style] : paragraphs) {
        // The application replaces these itself.
        const QString text =
            phrase(tag, language,
                   {{"b_companyname", "{b_companyname}"}, {"start_bold", "{start_bold}"}, {"end_bold", "{end_bold}"}});
        copy += QVariantMap{{"title", int(style)}, {"value", text}};
    }
    return copy;
}

// Unknown tags are left out.
static QVariant getCopy(const ServerCall &call, World &)
{
    const QString tag = "guest_review_guidelines";
    if (!call.list("copy_tags").contains(tag))
        return QVariantMap();
    // A language that is listed twice still gets one entry, and without languages the tag maps to
    // an empty map.
    QVariantMap byLanguage;
    for (const QString &language : call.list("languagecodes"))
        byLanguage.insert(language, reviewGuidelines(language));
    return QVariantMap{{tag, byLanguage}};
}
SERVER_METHOD("mobile.getCopy", getCopy);
