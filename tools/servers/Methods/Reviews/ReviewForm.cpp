#include "servers/Methods/Phrases.h"
#include "servers/Methods/Reservations/Reservations.h"
#include "servers/Methods/Reviews/UserReviews.h"
#include "servers/Methods/ServerMethods.h"

namespace {

ServerReply reviewPage(const QString &title, const QString &body)
{
    const QString html = QString("<title>%1</title><h2>%1</h2>%2").arg(title.toHtmlEscaped(), body);
    return {200, "text/html; charset=utf-8", html.toUtf8(), {}};
}

QString reviewForm(const QString &language)
{
    const auto label = [&](const QString &tag) {
        return "<p><b>" + phrase(tag, language).toHtmlEscaped() + "</b><br>";
    };
    QString html = "<form method=\"post\">";
    for (const QString aspect : ratedAspects) {
        html += label("question_" + aspect);
        for (int points = 1; points <= 4; ++points) {
            html +=
                QString("<label><input type=\"radio\" name=\"%1\" value=\"%2\"%3> %4</label>&nbsp;&nbsp; ")
                    .arg(aspect, QString::number(points), points == 3 ? " checked" : "", QString::number(points * 2.5));
        }
    }
    html += label("form_positive") + "<textarea name=\"hotel_positive\"></textarea>";
    html += label("form_negative") + "<textarea name=\"hotel_negative\"></textarea>";
    html += label("form_name") + "<input name=\"custom_name\">";
    return html + "<p><input type=\"submit\" value=\"" + phrase("form_submit", language) + "\"></form>";
}

} // namespace

// "/review/<invitation>.<language>.html"
static ServerReply serveReviewForm(const ServerRequest &request, const ServerCall &call, World &world)
{
    const QString file = request.path.section(u'/', -1);
    const QString language = file.section(u'.', 1, 1);
    const auto stay = invitedStay(file.section(u'.', 0, 0), world);
    if (!stay)
        return reviewPage(phrase("form_spent", language), {});
    if (!request.isPost)
        return reviewPage(phrase("form_title", language), reviewForm(language));
    storeReview(*stay, call, world);
    return {
        303, "text/plain", {}, {{"Location", "/reviewsubmitted." + language.toUtf8().toPercentEncoding() + ".html"}}};
}
SERVER_PATH("review", serveReviewForm);

// "/reviewsubmitted.<language>.html"
static ServerReply serveReviewSubmitted(const ServerRequest &request, const ServerCall &, World &)
{
    return reviewPage(phrase("form_thanks", request.path.section(u'.', 1, 1)), {});
}
SERVER_PATH("reviewsubmitted", serveReviewSubmitted);

// "/reviews_guidelines.<language>.html"
static ServerReply serveReviewGuidelines(const ServerRequest &request, const ServerCall &, World &)
{
    const QString language = request.path.section(u'.', 1, 1);
    return reviewPage(phrase("guidelines_rules_header", language),
                      "<p>" + phrase("guidelines_rules", language).toHtmlEscaped());
}
SERVER_PATH("reviews_guidelines", serveReviewGuidelines);
