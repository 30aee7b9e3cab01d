/*
 * Builds the address of a consent page, shows it in a modal screen and passes links that come back
 * to the application on to that screen. ask() adds the language, the redirect address and a fresh
 * state to the caller's parameters, and the screen later compares an answer's state with the one
 * in this address. The client holds the screen weakly, so a link that arrives after it has gone is
 * accepted but changes nothing.
 */
#include "UI/SocialSignIn/ConsentClient.h"

#include "Core/Localization/ResvanaI18N.h"
#include "Platform/Foundation/Device.h"
#include "UI/Presentation/ResvanaNavigationController.h"
#include "UI/Presentation/VisibleViewController.h"

#include <QRandomGenerator>

static QString randomState()
{
    // Four numbers of 4 bytes make 16 random bytes, which become 32 hex digits.
    std::array<quint32, 4> numbers;
    QRandomGenerator::system()->fillRange(numbers.data(), qsizetype(numbers.size()));
    return QByteArray(reinterpret_cast<const char *>(numbers.data()), sizeof numbers).toHex();
}

bool ConsentClient::ask(const QUrl &page, const Parameters &parameters, const ConsentScreen::Completion &completion,
                        const Present &present)
{
    if (page.isEmpty() || (!present && !currentlyVisibleViewController()))
        return false;

    QUrl address = page;
    QUrlQuery query;
    const auto add = [&](const QString &name, const QString &value) {
        // QUrlQuery doesn't encode a plus sign, which many servers read as a space, so "a+b" has
        // to go in as "a%2Bb".
        query.addQueryItem(name, QString::fromLatin1(QUrl::toPercentEncoding(value)));
    };
    for (const auto &[name, value] : parameters)
        add(name, value);
    add("locale", ResvanaI18N::currentLanguageCode().code());
    add("redirect_uri", scheme_ + "://answer");
    add("state", randomState());
    address.setQuery(query);

    const auto screen = std::make_shared<ConsentScreen>(address, completion);
    const auto navigation = std::make_shared<ResvanaNavigationController>(screen);
    if (Device::isTablet()) {
        navigation->setModalPresentationStyle(UIModalPresentationStyle::FormSheet);
        navigation->setPreferredContentSize(screen->preferredContentSize());
    }
    const auto show = [=] {
        present ? present(navigation) : currentlyVisibleViewController()->presentViewController(navigation, true);
    };
    // The new screen is recorded first, so links go to it from now on. It is presented only when
    // the earlier one has been dismissed, and show() looks up the visible controller at that
    // moment.
    const auto earlier = screen_.lock();
    screen_ = screen;
    if (earlier && earlier->presentingViewController())
        earlier->dismissViewController(false, show);
    else
        show();
    return true;
}

bool ConsentClient::handleURL(const QUrl &url)
{
    if (url.scheme() != scheme_)
        return false;
    if (screen_)
        screen_->receive(url);
    return true;
}
