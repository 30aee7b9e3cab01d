#pragma once

#include <QString>

// The store's record of a component that the server has put in force.
struct SSVComponentViewVariant
{
    enum ResourceType : unsigned { Layout = 1, Localization = 2, Images = 4 };
    static constexpr qint64 noExperiment = -1;

    QString componentName;
    qint64 experimentID = noExperiment;
    qint64 experimentVariant = 0;
    QString experimentTagName = {};
    // False without an experiment, and after a failed installation.
    bool isExperimentOn = false;
    QString resourceHash = {}; // of the package in the component's folder
    unsigned resourceTypesBits = 0;
};
