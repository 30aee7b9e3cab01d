#pragma once

#include "Kernio/RZKHeaderMangler.h"
#include "Kernio/RZKHost.h"

#include <QUrl>

#include <memory>

// The base URL, credentials and header handling of one service.
struct RZKAgent
{
    RZKHost host = RZKHost::JSON;
    QUrl base = {}; // method paths are relative to it
    QString user = {};
    QString password = {};
    std::shared_ptr<RZKHeaderMangler> headerMangler = {};

    bool isAt(const QString &host, int port) const;
    // Whether the credentials and the mangler's headers may be sent to this URL.
    bool handlesURL(const QUrl &url) const;
};
