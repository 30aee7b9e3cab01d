#pragma once

#include "Kernio/RZKHeaderMangler.h"
#include "Kernio/RZKHost.h"

#include <QUrl>

#include <memory>

// Speaks for one of the services.
struct RZKAgent
{
    RZKHost host = RZKHost::JSON;
    QUrl base = {}; // methods stand below it
    QString user = {};
    QString password = {};
    std::shared_ptr<RZKHeaderMangler> headerMangler = {};

    bool isAt(const QString &host, int port) const;
    // Whoever answers at the address may see the password and what the mangler adds.
    bool handlesURL(const QUrl &url) const;
};
