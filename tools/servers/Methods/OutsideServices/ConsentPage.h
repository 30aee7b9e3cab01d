#pragma once

#include "servers/Http/ServerReplies.h"
#include "servers/Methods/ServerCall.h"

// A page with buttons, each of which answers the application's request with its values.
class ConsentPage
{
public:
    using Values = QList<std::pair<QString, QString>>;

    // The phrase names the service and the user's question: "facebook_consent".
    ConsentPage(const ServerCall &call, const QString &phrasePrefix);

    void add(const QString &html) { html_ += html; }
    void addButton(const QString &title, const Values &answer);
    // Sets a lasting cookie, as the page of a service does that keeps its users signed in.
    ServerReply reply() const;

private:
    const ServerCall &call_;
    QString html_;
};

// The language in which the application asks for a page.
QString pageLanguage(const ServerCall &call);
