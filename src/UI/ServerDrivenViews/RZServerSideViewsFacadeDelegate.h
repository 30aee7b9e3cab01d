/*
 * Declares the app's side of the facade: the hooks through which server-driven views reach
 * networking, experiments, error logging and unzipping. It has no data members.
 */
#pragma once

#include "Platform/Foundation/Object.h"
#include "ServerDrivenViews/SSVFacadeDelegate.h"

class RZServerSideViewsFacadeDelegate : public Object, public SSVFacadeDelegate
{
public:
    void willSendUpdateRequest(URLRequest &request) override;
    qint64 didPresentViewForExperimentTagname(const QString &tag) override;
    void didReceiveExperimentsUpdate(const QVariantMap &experiments) override;
    void reportError(const Error &error) override;
    Error unzipFile(const QString &zipFile, const QString &folder) const override;
};
