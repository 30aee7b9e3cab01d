/*
 * Poses picture challenges that a caller has to solve before a reservation that was refused for a
 * captcha can go through. When takeCaptchaPass finds no pass, it makes a challenge required;
 * captcha then issues challenges until an answer fits, and stores one pass for the next
 * takeCaptchaPass to use up. The handlers share the CaptchaState of the world, so there is one
 * current challenge per world, not one per caller.
 */
#include "servers/Methods/Reserving/Captcha.h"

#include "servers/Http/ServerReplies.h"
#include "servers/Methods/Phrases.h"
#include "servers/Methods/ServerMethods.h"
#include "servers/World/World.h"
#include "servers/World/WorldRandom.h"

#include <QPainter>

namespace {

struct CaptchaState
{
    bool isRequired = false, isPassed = false;
    int issued = 0;
    QString token, solution; // of the latest challenge, until it is answered
};

QVariantMap newChallenge(CaptchaState &state, const ServerCall &call, const QString &message)
{
    state.token = QStringLiteral("challenge-%1").arg(++state.issued);
    // The solution follows from the challenge's number alone, so a fresh world repeats the same
    // sequence. The offset of 10,000 keeps it at five digits, without a leading zero.
    state.solution = QString::number(10'000 + WorldRandom(quint64(state.issued)).below(90'000));
    QVariantMap challenge{{"status", "captcha_required"},
                          {"status_message", message},
                          {"captcha_token", state.token},
                          {"captcha_url", call.webURL("/captcha/" + state.token + ".png")}};
    for (const QString key : {"dialog_title", "dialog_description", "input_label", "input_placeholder", "button_label"})
        challenge.insert(key, phrase("captcha_" + key, call.language()));
    return challenge;
}

// Seven-segment digits, because the servers run without fonts.
void drawDigit(QPainter &painter, int digit)
{
    // Bit n of a digit's entry turns on segments[n], so the order of the two tables must stay in
    // step.
    constexpr quint8 segmentsOf[] = {0x3f, 0x06, 0x5b, 0x4f, 0x66, 0x6d, 0x7d, 0x07, 0x7f, 0x6f};
    constexpr QLineF segments[] = {{-20, -40, 20, -40}, {20, -40, 20, 0},   {20, 0, 20, 40}, {-20, 40, 20, 40},
                                   {-20, 0, -20, 40},   {-20, -40, -20, 0}, {-20, 0, 20, 0}};
    for (size_t index = 0; index < std::size(segments); ++index) {
        if (segmentsOf[digit] & (1 << index))
            painter.drawLine(segments[index]);
    }
}

QImage challengePicture(const QString &solution)
{
    // Seeded with the solution, so that loading one challenge twice gives the same picture.
    WorldRandom rng(solution.toULongLong());
    QImage picture(480, 160, QImage::Format_RGB32);
    picture.fill(QColor(0xf4, 0xf1, 0xe8));
    QPainter painter(&picture);
    painter.setRenderHint(QPainter::Antialiasing);
    for (int line = 0; line < 24; ++line) {
        painter.setPen(QPen(QColor::fromHsv(rng.below(360), 60, 200), 2));
        painter.drawLine(QPointF(rng.between(0, 480), 0), QPointF(rng.between(0, 480), 160));
    }
    for (int place = 0; place < solution.size(); ++place) {
        // drawDigit draws around the origin, so each digit turns about its own centre. The fifth
        // is centred at 70 + 85 * 4 = 410, inside the width of 480.
        painter.setTransform(
            QTransform::fromTranslate(70 + 85 * place, rng.between(65, 95)).rotate(rng.between(-18, 18)));
        painter.setPen(QPen(QColor::fromHsv(rng.below(360), 170, 120), 9, Qt::SolidLine, Qt::RoundCap));
        drawDigit(painter, solution[place].digitValue());
    }
    return picture;
}

} // namespace

bool takeCaptchaPass(World &world)
{
    CaptchaState &state = world.state<CaptchaState>();
    // Reads and clears the pass in one step, so that one solved challenge lets one reservation
    // through.
    state.isRequired = !std::exchange(state.isPassed, false);
    return !state.isRequired;
}

static QVariant captcha(const ServerCall &call, World &world)
{
    CaptchaState &state = world.state<CaptchaState>();
    if (state.isRequired && !call.has("captcha_answer"))
        return newChallenge(state, call, {});
    if (state.isRequired) {
        // Before the first challenge the token is empty, and a call without a captcha_token would
        // otherwise match it.
        const bool isCurrent = !state.token.isEmpty() && call.text("captcha_token") == state.token;
        if (!isCurrent || call.text("captcha_answer").trimmed() != state.solution)
            return newChallenge(state, call, phrase("captcha_wrong", call.language()));
        // Keeps the count, so that the next challenge gets a new token. isRequired falls back to
        // false, so further calls get "ok" until takeCaptchaPass finds no pass.
        state = {.isPassed = true, .issued = state.issued, .token = {}, .solution = {}};
    }
    return QVariantMap{{"status", "ok"}};
}
SERVER_METHOD("mobile.captcha", captcha);

static ServerReply serveCaptchaPicture(const ServerRequest &request, const ServerCall &, World &world)
{
    const CaptchaState &state = world.state<CaptchaState>();
    // Each new challenge replaces the token, so the picture of an earlier one is no longer found.
    if (!request.path.endsWith(u'/' + state.token + ".png"))
        return refusalReply(404, "There is no such picture.");
    ServerReply reply = pngReply(challengePicture(state.solution));
    reply.headers = {{"Cache-Control", "no-store"}};
    return reply;
}
SERVER_PATH("captcha", serveCaptchaPicture);

static QVariant captchaSolution(const ServerCall &, World &world)
{
    // Empty before the first challenge and after a solved one.
    return QVariantMap{{"solution", world.state<CaptchaState>().solution}};
}
SERVER_CONTROL("captchaSolution", captchaSolution);
