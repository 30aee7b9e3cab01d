#pragma once

#include "Core/DataModel/Responses/Application/RZJSONGetAppUpdateAuthTokenValidation.h"
#include "Core/DataModel/Responses/Application/RZJSONGetAppUpdateUSPFigures.h"

struct RZJSONGetAppUpdate : RZJSONWrapper
{
    QString country;
    bool is_logged_in = false;
    int last_copy_update = 0;
    QString message;
    bool proceed = false;
    double server_time = 0;
    QString status;
    std::shared_ptr<const RZJSONGetAppUpdateUSPFigures> usp_figures;
    std::shared_ptr<const RZJSONGetAppUpdateAuthTokenValidation> auth_token_validation;
    std::vector<QVariantMap> patch_data;
    QStringList mute_skrells;
    std::optional<double> freeze_threshold;

    const Fields &fields() const override;
};
