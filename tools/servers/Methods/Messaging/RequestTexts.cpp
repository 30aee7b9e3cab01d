/*
 * Words requests and offers in a given language. textOfCharge puts the question about the price
 * below textOfRequest, which joins the request's title with the choice that textOfChoice finds in
 * the parameters.
 */
#include "servers/Methods/Messaging/RequestTexts.h"

#include "servers/Methods/Phrases.h"

QString textOfHour(int hour, const QString &language)
{
    // Both ends wrap at midnight, as QTime has no hour 24: 23 gives 23:00 to 0:00.
    constexpr int day = 24;
    return phraseForTime(QTime(hour % day, 0), language) + " – " + phraseForTime(QTime((hour + 1) % day, 0), language);
}

static QString textOfChoice(const QVariantMap &parameters, const QString &language)
{
    for (const char *hour : {"checkin", "checkout"}) {
        if (parameters.contains(hour))
            return textOfHour(parameters[hour].toInt(), language);
    }
    for (const char *bed : {"option_id", "configuration_id"}) {
        if (parameters.contains(bed))
            return phrase(parameters[bed].toString(), language);
    }
    QStringList meals;
    for (const char *meal : {"breakfast", "lunch", "dinner"}) {
        if (parameters[meal].toInt() > 0)
            meals << phrase(meal, language);
    }
    // Meals are listed by name without their numbers. Without meals the quantity is the choice,
    // and if that is missing too, the empty text makes textOfRequest show the title alone.
    return meals.isEmpty() ? parameters["quantity"].toString() : meals.join(", ");
}

QString textOfRequest(const QVariantMap &request, const QString &language)
{
    const QString title = phrase("request_" + request["type"].toString(), language);
    const QString choice = textOfChoice(request["parameters"].toMap(), language);
    return choice.isEmpty() ? title : phrase("request_choice", language, {{"request", title}, {"choice", choice}});
}

QString textOfCharge(const QVariantMap &request, double price, const QString &currency, const QString &language)
{
    return textOfRequest(request, language) + '\n'
        + phrase("offer_charge", language, {{"price", phraseForPrice(price, currency, language)}});
}
