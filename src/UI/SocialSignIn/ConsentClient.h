#pragma once

#include "Platform/Foundation/Weak.h"
#include "UI/SocialSignIn/ConsentScreen.h"

// Shows the consent pages of one outside service, one at a time. Main thread only.
class ConsentClient
{
public:
    using Parameters = std::initializer_list<std::pair<QString, QString>>;
    using Present = std::function<void(const std::shared_ptr<UIViewController> &screen)>;

    // The service answers with links of this scheme.
    explicit ConsentClient(QString scheme) : scheme_(std::move(scheme)) {}

    // Over the visible screen, unless `present` is given. Returns false, without completing, if nothing can be shown.
    // An earlier request is cancelled. LoginError::Cancelled if the user closes or declines the page.
    bool ask(const QUrl &page, const Parameters &parameters, const ConsentScreen::Completion &completion,
             const Present &present = {});
    // Returns whether the link is one of this service.
    bool handleURL(const QUrl &url);

private:
    const QString scheme_;
    Weak<ConsentScreen> screen_;
};
