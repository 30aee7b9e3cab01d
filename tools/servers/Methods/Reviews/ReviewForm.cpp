/*
 * Serves the web pages for writing a review: the form of an invited stay, the thanks after it and
 * the guidelines. The form's address holds the invitation and the language. A GET shows the form,
 * and a POST either shows it again, if no aspect was rated, or stores the review and redirects to
 * the thanks. Storing gives the stay a rating, after which invitedStay() no longer accepts the
 * invitation and the same address says that it is spent.
 */
#include "servers/Methods/Pages/WebPage.h"
#include "servers/Methods/Phrases.h"
#include "servers/Methods/Reservations/Reservations.h"
#include "servers/Methods/Reviews/UserReviews.h"
#include "servers/Methods/ServerMethods.h"
#include "servers/World/World.h"
#include "servers/World/WorldProperty.h"

namespace {

// Shows again what was entered.
QString reviewForm(const ServerCall &entered, const QString &language)
{
    // Escaped here, because the results are put straight into the markup.
    const auto question = [&](const QString &tag) { return phrase(tag, language).toHtmlEscaped(); };
    const auto label = [&](const QString &tag, const QString &field) {
        return QString("<p><b><label for=\"%1\">%2</label></b><br>").arg(field, question(tag));
    };
    // Without an action, the form posts to its own address. The hidden field sends the page's
    // language along with the answers.
    QString html = "<form method=\"post\"><input type=\"hidden\" name=\"languagecode\" value=\""
        + language.toHtmlEscaped() + "\">";
    for (const char *aspect : ratedAspects) {
        const QString name = question(QStringLiteral("question_") + aspect);
        html += "<p><b>" + name + "</b><br>";
        // The guest sees 2.5, 5, 7.5 and 10, but the form sends 1 to 4, which storeReview()
        // converts. The remainder points % 2 asks for a decimal only where there is one, in 2.5
        // and 7.5.
        for (int points = 1; points <= 4; ++points) {
            const bool isChosen = entered.text(aspect) == QString::number(points);
            html += QString("<input type=\"radio\" name=\"%1\" value=\"%2\"%3 aria-label=\"%5: %4\"> %4&nbsp;&nbsp; ")
                        .arg(aspect, QString::number(points), isChosen ? " checked" : "",
                             phraseForNumber(points * 2.5, points % 2, language), name);
        }
    }
    // The field is the element's id, which the label refers to. The argument is the name that is
    // posted, and it must be the one that storeReview() reads.
    const auto textField = [&](const char *tag, const char *field, const char *argument) {
        return label(tag, field) + QString("<textarea id=\"%1\" name=\"%2\">").arg(field, argument)
            + entered.text(argument).toHtmlEscaped() + "</textarea>";
    };
    html += textField("form_positive", "positive", "hotel_positive");
    html += textField("form_negative", "negative", "hotel_negative");
    html += label("form_name", "name") + "<input id=\"name\" name=\"custom_name\" value=\""
        + entered.text("custom_name").toHtmlEscaped() + "\">";
    return html + "<p><input type=\"submit\" value=\"" + phrase("form_submit", language) + "\"></form>";
}

// On a line of their own, because a line can end within a date in Japanese and Chinese.
QString datesOf(const StoredRecord &stay, const QString &language)
{
    return "<p>" + phraseForDay(stay.values["checkin"].toDate(), language) + " – "
        + phraseForDay(checkoutOf(stay), language) + "</p>";
}

} // namespace

// "/review/<invitation>.<language>.html"
static ServerReply serveReviewForm(const ServerRequest &request, const ServerCall &call, World &world)
{
    // "/review/abc-123.en.html" gives the file "abc-123.en.html", the language "en" and the
    // invitation "abc-123".
    const QString file = request.path.section(u'/', -1);
    const QString language = file.section(u'.', 1, 1);
    const auto stay = invitedStay(file.section(u'.', 0, 0), world);
    if (!stay)
        return webPage(phrase("form_spent", language), {});
    // Needs no check for null, because invitedStay() returns only stays whose property exists.
    const QString name = propertyOf(*stay, world)->name();
    const QString dates = datesOf(*stay, language);
    if (!request.isPost)
        return webPage(phrase("form_title", language), name, dates + reviewForm(call, language));
    // One rated aspect is enough. With none, storeReview() would save a rating of 0 and use up the
    // invitation.
    if (std::ranges::none_of(ratedAspects, [&](const char *aspect) { return call.has(aspect); }))
        return webPage(phrase("form_title", language), name,
                       dates + "<p><b>" + phrase("form_incomplete", language).toHtmlEscaped() + "</b>"
                           + reviewForm(call, language));
    storeReview(*stay, call, world);
    // A 303 makes the browser fetch the next page with GET, so reloading that page doesn't post
    // the review again.
    return {
        303, "text/plain", {}, {{"Location", "/reviewsubmitted." + language.toUtf8().toPercentEncoding() + ".html"}}};
}
SERVER_PATH("review", serveReviewForm);

// "/reviewsubmitted.<language>.html"
static ServerReply serveReviewSubmitted(const ServerRequest &request, const ServerCall &, World &)
{
    // Looks up no stay, so the page can be opened again at any time.
    return webPage(phrase("form_thanks", request.path.section(u'.', 1, 1)), {});
}
SERVER_PATH("reviewsubmitted", serveReviewSubmitted);

// "/reviews_guidelines.<language>.html"
static ServerReply serveReviewGuidelines(const ServerRequest &request, const ServerCall &, World &)
{
    const QString language = request.path.section(u'.', 1, 1);
    return webPage(phrase("guidelines_rules_header", language), phrase("guidelines_rules", language));
}
SERVER_PATH("reviews_guidelines", serveReviewGuidelines);
