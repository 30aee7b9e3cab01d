#pragma once

#include "ServerDrivenViews/Layouts/SSVLayout.h"

#include <QJsonObject>

class Bundle;

// A layout from a package's "layout.dat"; README.md describes the format. It is untrusted input: one invalid detail
// refuses all of it.
class SSVDownloadedLayout final : public SSVLayout
{
public:
    // Images that the bundle lacks come from the main bundle.
    explicit SSVDownloadedLayout(const QByteArray &json, std::shared_ptr<const Bundle> images = nullptr);

    Views instantiate(const SSVOwner &owner) const override;

private:
    const QJsonObject document_;
    const std::shared_ptr<const Bundle> images_;
};
